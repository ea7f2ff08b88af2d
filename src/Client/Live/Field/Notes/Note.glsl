// A note in one quad. The whole part of the texture coordinates tells its face and whether it is critical; the colour holds its way down
// the field in blue and its opacity.
#pass blend

const int HOLD = 1, POINT = 2, FLICK = 3, FLICK_LEFT = 4, FLICK_RIGHT = 5, ARROW = 6;

// In units of the field. A quad is larger than its note by a margin on each side, for the glow.
const float QUAD_HEIGHT = 1.722222, MARGIN = 0.5, HALF_HEIGHT = 0.27, CORNER = 0.24, RIM = 0.055, STROKE = 0.028;

float covered(float outside, float pixel) { return clamp(0.5 - outside / pixel, 0.0, 1.0); }

float box(vec2 at, vec2 halfSize, float corner)
{
    vec2 beyond = abs(at) - halfSize + corner;
    return min(max(beyond.x, beyond.y), 0.0) + length(max(beyond, 0.0)) - corner;
}

float stroke(vec2 at, vec2 from, vec2 to)
{
    vec2 way = to - from;
    return length(at - from - way * clamp(dot(at - from, way) / dot(way, way), 0.0, 1.0));
}

float chevron(vec2 at, vec2 size) { return stroke(vec2(abs(at.x), at.y), vec2(0.0, size.y), vec2(size.x, -size.y)); }

float spark(vec2 at, float size)
{
    vec2 root = sqrt(abs(at) / size);
    return (root.x + root.y - 1.0) * size * 0.5;
}

vec2 turned(vec2 at, float angle) { return mat2(cos(angle), -sin(angle), sin(angle), cos(angle)) * at; }

// Three peaks, each fainter than the one below.
vec4 arrow(vec2 at, float pixel, bool isCritical)
{
    vec3 ground = isCritical ? vec3(1.0, 0.78, 0.22) : vec3(0.58, 0.64, 1.0);
    float shown = 0.0;
    for (int i = 0; i < 3; i++)
    {
        float outside = chevron(at - vec2(0.0, float(i) * 0.27 - 0.27), vec2(0.32, 0.085)) - 0.058;
        shown = max(shown, covered(outside, pixel) * (1.0 - 0.3 * float(i)));
    }

    return vec4(ground, 1.0) * shown;
}

vec4 paint()
{
    int face = int(uv.x);
    bool isCritical = uv.y >= 1.0;
    vec2 pixels = vec2(length(vec2(dFdx(uv.x), dFdy(uv.x))), length(vec2(dFdx(uv.y), dFdy(uv.y))));
    vec2 at = fract(uv) - 0.5;
    if (face == ARROW) return arrow(at, pixels.y, isCritical) * color.a;

    float pixel = QUAD_HEIGHT * pixels.y;
    float width = pixel / pixels.x;
    at *= vec2(width, QUAD_HEIGHT);
    vec2 halfSize = vec2(width * 0.5 - MARGIN, HALF_HEIGHT);
    float opacity = color.a * smoothstep(0.07, 0.1, color.b);
    float rim = max(RIM, 1.2 * pixel);

    vec3 light = vec3(1.0, 0.72, 0.84), deep = vec3(1.0, 0.27, 0.56);
    if (face == HOLD || face == POINT) { light = vec3(0.61, 0.97, 0.91); deep = vec3(0.0, 0.73, 0.67); }
    if (face >= FLICK) { light = vec3(0.73, 0.78, 1.0); deep = vec3(0.31, 0.38, 1.0); }
    if (isCritical) { light = vec3(1.0, 0.94, 0.62); deep = vec3(1.0, 0.66, 0.0); }

    if (face == POINT)
    {
        vec2 head = turned(at, 0.42) / vec2(0.34, 0.26);
        float reach = length(head);
        float outside = reach * (reach - 1.0) / max(length(head / vec2(0.34, 0.26)), 1e-4);
        float line = covered(max(abs(at.y) - max(0.032, 0.6 * pixel), abs(at.x) - halfSize.x), pixel);
        float whole = max(covered(outside, pixel), line);
        return vec4(mix(vec3(1.0), deep, covered(outside + rim * 1.25, pixel)), 1.0) * whole * opacity;
    }

    // A flick has a roof, whose peak leans to the side that it flies to.
    float peak = face == FLICK_LEFT ? -halfSize.x + 0.34 : face == FLICK_RIGHT ? halfSize.x - 0.34 : 0.0;
    vec2 body = at;
    if (face >= FLICK)
    {
        float slope = max(1.0 - abs(at.x - peak) / min(halfSize.x, 1.0), 0.0);
        body.y -= 0.2 * slope * slope * (3.0 - 2.0 * slope) * smoothstep(-HALF_HEIGHT, HALF_HEIGHT, at.y);
    }

    float outside = box(body, halfSize, CORNER);
    float height = body.y / HALF_HEIGHT;
    vec3 fill = mix(deep, light, smoothstep(-0.7, 1.0, height));
    fill = mix(fill, vec3(1.0), 0.35 * smoothstep(-0.16, -0.03, outside) * smoothstep(0.0, 0.8, height));

    float marks;
    float lineLength = halfSize.x * 0.42;
    if (face == HOLD) marks = stroke(vec2(at.x, abs(at.y)), vec2(-lineLength, 0.07), vec2(lineLength, 0.07));
    else if (face >= FLICK)
    {
        // One peak points up, two point to a side.
        float side = face == FLICK_LEFT ? -1.0 : face == FLICK_RIGHT ? 1.0 : 0.0;
        vec2 aside = vec2(at.y, (at.x - peak * 0.5) * side);
        marks = side == 0.0 ? chevron(at - vec2(0.0, 0.02), vec2(0.17, 0.065))
            : min(chevron(aside - vec2(0.0, 0.11), vec2(0.13, 0.065)), chevron(aside + vec2(0.0, 0.11), vec2(0.13, 0.065)));
    }
    else marks = stroke(at, vec2(-lineLength, 0.0), vec2(lineLength, 0.0));
    marks -= STROKE;
    if (isCritical) marks = min(marks, spark(vec2(abs(at.x) - halfSize.x + 0.24, at.y), 0.15));

    vec3 paint = mix(fill, vec3(1.0), max(covered(marks, pixel), covered(-outside - rim, pixel)));
    float inside = covered(outside, pixel);
    float glow = max(1.0 - max(outside, 0.0) / (MARGIN - 0.06), 0.0);
    glow *= glow * (isCritical ? 0.7 : 0.45) * (1.0 - inside);
    return (vec4(paint, 1.0) * inside + vec4(deep * glow, glow * 0.6)) * opacity;
}
