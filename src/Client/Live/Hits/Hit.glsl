// A light of a hit in one quad. The whole part of the texture coordinates tells its form and direction, and how many strings it sends up;
// the colour holds the light, with the age from 0 to 1 in place of its opacity.
#pass blend

const int STRINGS = 1, SPARKLING = 2, SLASH = 3, WAVE = 4;

// In units of the field, from the middle of the note on the judgement line.
const float BESIDE = 1.8, ABOVE = 3.1, BELOW = 0.7, NOTE = 0.27, CORNER = 0.24, PI = 3.14159;

float covered(float outside, float pixel) { return clamp(0.5 - outside / pixel, 0.0, 1.0); }

vec2 turned(vec2 at, float angle) { return mat2(cos(angle), -sin(angle), sin(angle), cos(angle)) * at; }

vec4 over(vec4 front, vec4 back) { return front + back * (1.0 - front.a); }

// Note heads are ellipses whose right end is raised.
float head(vec2 at) { return (length(turned(at, 0.42) / vec2(0.19, 0.145)) - 1.0) * 0.16; }

float spark(vec2 at, float size)
{
    vec2 root = sqrt(abs(at) / size);
    return (root.x + root.y - 1.0) * size * 0.5;
}

float box(vec2 at, vec2 halfSize, float corner)
{
    vec2 beyond = abs(at) - halfSize + corner;
    return min(max(beyond.x, beyond.y), 0.0) + length(max(beyond, 0.0)) - corner;
}

// The string swings faster than eyes can follow: they see it in many places at once.
vec4 glow(vec2 at, float halfWidth, float pixel, vec3 light, float age)
{
    float left = 1.0 - age, shine = smoothstep(1.0, 0.25, length(at / vec2(halfWidth + 0.8, BELOW))) * left;
    vec4 result = vec4(light * shine, shine * 0.75);
    // The impact: the note itself flashes white, swells and is gone after a third of the time.
    float blow = clamp(age * 3.0, 0.0, 1.0), flash = (1.0 - blow) * (1.0 - blow);
    float bar = box(at, vec2(halfWidth + 0.25 * blow, NOTE * (1.0 + 0.9 * blow)), NOTE);
    result += vec4(mix(light, vec3(1.0), 0.8), 0.6) * flash * (covered(bar, pixel) + 0.8 * exp(-6.0 * max(bar, 0.0)));
    float bend = 0.5 + 0.5 * cos(PI * min(abs(at.x) / (halfWidth + 0.9), 1.0));
    for (int i = -2; i <= 2; i++)
    {
        float outside = abs(at.y - 0.15 * float(i) * left * left * bend) - 0.008;
        result += vec4(mix(light, vec3(1.0), 0.6), 0.5) * covered(outside, pixel) * left * bend * 0.45;
    }

    return result;
}

vec4 strings(vec2 at, float halfWidth, float pixel, vec3 light, float age, int count, float lean)
{
    vec4 result = vec4(0.0);
    float rise = 1.0 - pow(1.0 - age, 4.0), left = 1.0 - smoothstep(0.2, 0.75, age);
    for (int i = 0; i < count; i++)
    {
        float side = float(i) - float(count - 1) * 0.5;
        float top = 1.15 + 0.24 * float(count - 1) - 0.3 * abs(side);
        float foot = count > 1 ? side * halfWidth * 1.7 / float(count - 1) : 0.0;
        float bend = side * 0.24 + lean * 0.6;
        float height = top * rise, part = clamp(at.y / top, 0.0, 1.0);

        float outside = max(abs(at.x - foot - bend * part * part) - 0.035, max(at.y - height, height * smoothstep(0.3, 1.0, age) - at.y));
        result = over(vec4(mix(vec3(1.0), light, part), 1.0) * covered(outside, pixel) * left * 0.8, result);
        float rim = head(at - vec2(foot + bend * rise * rise, height));
        result = over(vec4(mix(vec3(1.0), light, covered(rim + 0.05, pixel)), 1.0) * covered(rim, pixel) * left, result);
    }

    return result;
}

vec4 sparks(vec2 at, float halfWidth, float pixel, vec3 light, float age, float lean)
{
    vec4 result = vec4(0.0);
    for (int i = 0; i < 8; i++)
    {
        float number = float(i), side = (number - 3.5) / 3.5, speed = 0.55 + 0.45 * fract(number * 0.618);
        vec2 place = vec2(side * (halfWidth + 0.7 * age) + lean * 0.5 * age, 0.15 + 2.1 * speed * (1.0 - pow(1.0 - age, 2.0)));
        float size = 0.26 * speed * (1.0 - age * age);
        result = over(vec4(mix(light, vec3(1.0), 0.55), 1.0) * covered(spark(at - place, max(size, 1e-3)), pixel), result);
    }

    return result;
}

// A blade of light, thick in the middle, that flies off to where the flick goes and leaves a glow behind.
vec4 slash(vec2 at, float halfWidth, float pixel, vec3 light, float age, float lean)
{
    vec2 place = turned(at, lean * -0.55);
    float left = 1.0 - smoothstep(0.3, 1.0, age), way = 2.75 * (1.0 - pow(1.0 - age, 3.0));
    float across = min(abs(place.x) / min(halfWidth + 0.3, 1.6), 1.0), middle = 1.0 - across * across;
    float behind = way - 0.75 * across * across - place.y;
    float blade = covered(abs(behind) - 0.075 * middle * left, pixel) * step(across, 0.99) * smoothstep(0.0, 0.3, at.y);
    float trail = step(0.0, behind) * exp(-2.2 * behind) * smoothstep(-0.1, 0.3, at.y) * middle * left;
    return over(vec4(mix(light, vec3(1.0), 0.8), 1.0) * blade, vec4(light, 0.6) * trail);
}

// A rim that leaves a held note on all sides, and two small note heads that jump off it.
vec4 wave(vec2 at, float halfWidth, float pixel, vec3 light, float age)
{
    float rise = 1.0 - pow(1.0 - age, 2.0), left = 1.0 - age;
    float outside = box(at, vec2(halfWidth - 0.06 + 0.5 * rise, NOTE + 0.4 * rise), CORNER + 0.4 * rise);
    vec4 result = vec4(mix(light, vec3(1.0), 0.5), 0.8) * covered(abs(outside) - 0.035 * left, pixel) * left;
    vec2 jump = vec2(abs(at.x) - halfWidth * 0.8 - 0.4 * rise, at.y - 0.2 - 0.95 * rise);
    if (at.x < 0.0) jump.x = -jump.x;
    float rim = head(jump);
    return over(vec4(mix(vec3(1.0), light, covered(rim + 0.05, pixel)), 1.0) * covered(rim, pixel) * left, result);
}

vec4 paint()
{
    int form = int(uv.x) / 3, direction = int(uv.x) % 3, count = int(uv.y);
    float lean = direction == 1 ? -1.0 : direction == 2 ? 1.0 : 0.0, age = color.a;
    vec2 steps = vec2(length(vec2(dFdx(uv.x), dFdy(uv.x))), length(vec2(dFdx(uv.y), dFdy(uv.y))));
    float pixel = (ABOVE + BELOW) * steps.y, width = pixel / steps.x, halfWidth = width * 0.5 - BESIDE;
    vec2 at = fract(uv) * vec2(width, ABOVE + BELOW) - vec2(width * 0.5, BELOW);

    if (form == SLASH) return slash(at, halfWidth, pixel, color.rgb, age, lean);
    if (form == WAVE) return wave(at, halfWidth, pixel, color.rgb, age);
    if (form != STRINGS && form != SPARKLING) return glow(at, halfWidth, pixel, color.rgb, age);
    vec4 result = strings(at, halfWidth, pixel, color.rgb, age, count, lean);
    return form == SPARKLING ? over(result, sparks(at, halfWidth, pixel, color.rgb, age, lean)) : result;
}
