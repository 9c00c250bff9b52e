#!/usr/bin/env python3
"""Turns a sheet of pictures (SVG) into plain shapes that the program can draw.

    flatten.py SHEET.svg > flat.txt

Each <g id="Name.frame" transform="translate(x y)"> becomes a line: its name, then its layers. A layer is a clip shape
(or nothing) and the shapes that it cuts. <use>, classes and inherited styles are resolved. data-box="0 0 600 400"
on it cuts a background to its page. Inside a picture,

    <g id="Name.frame.Part">                   is a picture of its own, laid over its parent; it may be moved by translate
    <g id="Name.frame.Part.2">                 is frame 2 of that part
    <g id="Name.frame.Ornament">               is such a part that keeps its colours when the picture is tinted
    <rect id="Name.frame.Text" class="text">   is a place for letters; inside a part it is called Name.frame.Part.Text
    <rect id="Name.frame.Other" class="place"> is a place for a picture of another family; Name.frame.Other.0 lies behind the picture
"""
import re
import sys
import xml.etree.ElementTree as ET

SVG = "{http://www.w3.org/2000/svg}"
XLINK = "{http://www.w3.org/1999/xlink}"
LOOKS = ("fill fill-opacity fill-rule stroke stroke-opacity stroke-width stroke-linejoin stroke-linecap "
         "stroke-miterlimit stroke-dasharray stroke-dashoffset").split()
SHAPES = {
    "path": ["d"], "rect": ["x", "y", "width", "height", "rx", "ry"], "circle": ["cx", "cy", "r"],
    "ellipse": ["cx", "cy", "rx", "ry"], "line": ["x1", "y1", "x2", "y2"], "polyline": ["points"], "polygon": ["points"],
}
PICTURE = re.compile(r"[A-Za-z]\w*\.\d+")
NUMBER = r"([-+0-9.eE]+)"
TRANSLATE = re.compile(rf"\s*translate\(\s*{NUMBER}(?:[\s,]+{NUMBER})?\s*\)\s*")


class Fault(Exception):
    pass


def declarations(text):
    """The properties of "fill: red; stroke: none"."""
    pairs = (part.split(":", 1) for part in text.split(";") if ":" in part)
    return {name.strip(): value.strip() for name, value in pairs}


def translation(element, what):
    """The (x, y) of a transform that only moves."""
    transform = element.get("transform")
    if not transform:
        return 0.0, 0.0
    match = TRANSLATE.fullmatch(transform)
    if not match:
        raise Fault(f"{what}: its transform may only be translate(x y)")
    return float(match[1]), float(match[2] or 0)


class Sheet:
    def __init__(self, file):
        self.root = ET.parse(file).getroot()
        self.by_id = {}
        for element in self.root.iter():
            name = element.get("id")
            if name in self.by_id:
                raise Fault(f"{name} stands twice on the sheet")
            if name:
                self.by_id[name] = element
        self.classes = {}
        for style in self.root.iter(SVG + "style"):
            text = re.sub(r"/\*.*?\*/", "", style.text or "", flags=re.S)
            for selectors, body in re.findall(r"([^{}]+)\{([^}]*)\}", text):
                for selector in selectors.split(","):
                    if not re.fullmatch(r"\s*\.[\w-]+\s*", selector):
                        raise Fault(f"style {selector.strip()!r}: only single class names can be used")
                    self.classes.setdefault(selector.strip()[1:], {}).update(declarations(body))

    def referred(self, element, picture):
        name = (element.get("href") or element.get(XLINK + "href") or "#").lstrip("#")
        if name not in self.by_id:
            raise Fault(f"{picture}: there is no #{name}")
        return self.by_id[name]

    def look(self, element, inherited):
        """The style that the element hands on, and what is said on the element itself."""
        own = {name: element.get(name) for name in LOOKS + ["opacity", "display", "clip-path", "clip-rule", "mask", "filter"]
               if element.get(name) is not None}
        for name in (element.get("class") or "").split():
            own.update(self.classes.get(name, {}))
        own.update(declarations(element.get("style") or ""))
        style = dict(inherited)
        style.update({name: value for name, value in own.items() if name in LOOKS})
        style["alpha"] = inherited.get("alpha", 1.0) * float(own.get("opacity", 1))
        return style, own

    def gradient(self, value, picture):
        """The definition that a fill or stroke refers to, as text."""
        if not value.startswith("url("):
            return ""
        definition = self.by_id.get(re.sub(r'^url\(["\' #]*|["\' )]*$', '', value))
        if definition is None or "Gradient" not in definition.tag:
            raise Fault(f"{picture}: {value} is no gradient of this sheet")
        ends = [definition.get(name, "0%") for name in ("x1", "y1", "x2", "y2", "cx", "cy", "r", "fx", "fy")]
        if definition.get("gradientUnits") != "userSpaceOnUse" and not all(end.endswith("%") for end in ends):
            raise Fault(f"{picture}: write the ends of gradient {value} in per cent or with userSpaceOnUse")
        if len(definition) == 0:
            raise Fault(f"{picture}: gradient {value} has no stops of its own")
        text = ET.tostring(definition, encoding="unicode")
        return re.sub(r"ns\d+:| xmlns(:\w+)?=\"[^\"]*\"|\s*\n\s*", "", text).strip()

    def clip_shapes(self, reference, transform, picture):
        clip = self.by_id.get(re.sub(r'^url\(["\' #]*|["\' )]*$', '', reference))
        if clip is None:
            raise Fault(f"{picture}: there is no clip {reference}")
        found = []
        for child in clip:
            self.collect(child, {}, transform, None, found, picture, is_clip=True)
        return "".join(shape for _, shape in found)

    def collect(self, element, inherited, transform, clip, found, picture, is_clip=False):
        """Appends (clip, shape) for every shape in the element, but not for the parts that are pictures of their own."""
        if not isinstance(element.tag, str):
            return
        tag = element.tag.replace(SVG, "")
        name = element.get("id") or ""
        if name != picture and name.startswith(picture + "."):
            return
        if tag in ("title", "desc", "defs", "clipPath", "style", "linearGradient", "radialGradient", "metadata"):
            return
        if tag not in SHAPES and tag not in ("g", "use"):
            raise Fault(f"{picture}: <{tag}> cannot be used in a picture")

        style, own = self.look(element, inherited)
        if own.get("display") == "none":
            return
        for unusable in ("mask", "filter"):
            if own.get(unusable, "none") != "none":
                raise Fault(f"{picture}: a {unusable} cannot be used in a picture")
        if element.get("transform") and name != picture:
            transform += " " + element.get("transform")
        if own.get("clip-path", "none") != "none":
            if clip:
                raise Fault(f"{picture}: a clip inside a clip")
            clip = self.clip_shapes(own["clip-path"], transform, picture)

        if tag == "use":
            if element.get("x") or element.get("y"):
                transform += f" translate({element.get('x', 0)} {element.get('y', 0)})"
            self.collect(self.referred(element, picture), style, transform, clip, found, picture, is_clip)
        elif tag == "g":
            for child in element:
                self.collect(child, style, transform, clip, found, picture, is_clip)
        else:
            found.append((clip, self.shape(element, tag, style, own, transform, picture, is_clip)))

    def shape(self, element, tag, style, own, transform, picture, is_clip):
        if is_clip:
            looks = [("fill", "#000"), ("fill-rule", own.get("clip-rule") or style.get("fill-rule", "nonzero"))]
            gradients = ""
        else:
            looks = [(name, value) for name, value in style.items() if name != "alpha"]
            if style["alpha"] < 1:
                looks.append(("opacity", f"{style['alpha']:g}"))
            gradients = "".join(self.gradient(style.get(name, ""), picture) for name in ("fill", "stroke"))
        places = [(name, " ".join(element.get(name).split())) for name in SHAPES[tag] if element.get(name)]
        if transform.strip():
            looks.append(("transform", transform.strip()))
        return gradients + f"<{tag} " + " ".join(f'{name}="{value}"' for name, value in places + looks) + "/>"

    def layers(self, element, name, inherited):
        found, layers = [], []
        self.collect(element, inherited, "", None, found, name)
        for clip, shape in found:
            if not layers or layers[-1][0] != clip:
                layers.append([clip, ""])
            layers[-1][1] += shape
        return "".join(f"\t{clip or ''}|{shapes}" for clip, shapes in layers)

    def lines(self):
        for name, element in self.by_id.items():
            if element.tag == SVG + "g" and PICTURE.fullmatch(name):
                translation(element, name)
                page = element.get("data-box", "")  # what lies outside is cut, and the edges are not soft
                if page and not re.fullmatch(rf"{NUMBER}( {NUMBER}){{3}}", page):
                    raise Fault(f'{name}: write data-box="left top width height"')
                yield f"{name} picture 0 0 {page}".rstrip() + self.layers(element, name, {})
                yield from self.parts(element, name, (0.0, 0.0), self.look(element, {})[0])

    def parts(self, element, picture, at, inherited):
        """The named parts below an element, in the order in which they lie over each other."""
        for child in element:
            name = child.get("id") or ""
            if not name.startswith(picture + "."):
                if child.tag == SVG + "g" and any((e.get("id") or "").startswith(picture + ".") for e in child.iter()):
                    x, y = translation(child, f"the group round a part of {picture}")
                    yield from self.parts(child, picture, (at[0] + x, at[1] + y), self.look(child, inherited)[0])
                continue
            if not re.fullmatch(r"\.[A-Za-z]\w*(\.\d+)?", name[len(picture):]):
                raise Fault(f"{name}: a part is called {picture}.Part or {picture}.Part.2")
            x, y = translation(child, name)
            x, y = x + at[0], y + at[1]
            if child.tag == SVG + "rect":
                yield self.place(child, name, x, y)
            else:
                yield f"{name} part {x:g} {y:g}{self.layers(child, name, inherited)}"
                for text in child.iter(SVG + "rect"):
                    if (text.get("id") or "").startswith(name + "."):
                        yield self.place(text, text.get("id"), x, y)

    @staticmethod
    def place(rect, name, x, y):
        left, top, width, height = (float(rect.get(key, 0)) for key in ("x", "y", "width", "height"))
        if rect.get("class") == "place":
            return f"{name} place {x + left + width / 2:g} {y + top + height / 2:g} {rect.get('data-art', '-')}"
        if rect.get("class") != "text":
            raise Fault(f'{name}: a rectangle with a name has class="text" or class="place"')
        size = float(rect.get("data-size", height * 0.8))
        return (f"{name} text {x + left:g} {y + top:g} {width:g} {height:g} {rect.get('data-font', 'comic')} {size:g} "
                f"{rect.get('data-align', 'centre')} {rect.get('data-colour', '#ffffff')} {rect.get('data-outline', 'none')}"
                + (" down" if rect.get("data-runs") == "down" else ""))


def main():
    try:
        for line in Sheet(sys.argv[1]).lines():
            print(line)
    except (Fault, ET.ParseError) as fault:
        sys.exit(f"{sys.argv[1]}: {fault}")


if __name__ == "__main__":
    main()
