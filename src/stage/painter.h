#pragma once
class Painter {};
