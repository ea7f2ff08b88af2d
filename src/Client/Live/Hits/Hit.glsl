// The light of a hit in one quad. The whole part of the texture coordinates tells its colour and how many strings it sends up; the vertex
// colour holds half the width of the note, the age from 0 to 1, the side to which the strings fly, and the opacity.
#pass blend

// In units of the field, from the middle of the note on the judgement line.
const float LANE = 1.19, ABOVE = 2.5, BELOW = 0.7, STRING = 0.035;

float covered(float outside, float pixel) { return clamp(0.5 - outside / pixel, 0.0, 1.0); }

// Note heads are ellipses whose right end is raised.
float head(vec2 at)
{
    const float ANGLE = 0.42;
    vec2 turned = mat2(cos(ANGLE), -sin(ANGLE), sin(ANGLE), cos(ANGLE)) * at;
    return (length(turned / vec2(0.19, 0.145)) - 1.0) * 0.16;
}

vec4 over(vec4 front, vec4 back) { return front + back * (1.0 - front.a); }

vec4 paint()
{
    const vec3 LIGHTS[5] = vec3[5](vec3(1.0, 0.29, 0.58), vec3(0.0, 0.8, 0.72), vec3(0.38, 0.47, 1.0), vec3(1.0, 0.72, 0.1), vec3(0.72, 0.7, 1.0));
    vec3 light = LIGHTS[int(uv.x)];
    int count = int(uv.y);
    float halfWidth = color.r, age = color.g, lean = color.b;
    float pixel = (ABOVE + BELOW) * length(vec2(dFdx(uv.y), dFdy(uv.y)));
    vec2 at = fract(uv) * vec2(2.0 * (halfWidth + LANE), ABOVE + BELOW) - vec2(halfWidth + LANE, BELOW);

    float glow = smoothstep(1.0, 0.35, length(at / vec2(halfWidth + 0.75, BELOW))) * (1.0 - age) * (count == 0 ? 0.6 : 0.8);
    vec4 result = vec4(light * glow, glow * 0.8);

    float rise = 1.0 - pow(1.0 - age, 3.0), left = 1.0 - smoothstep(0.5, 1.0, age);
    for (int i = 0; i < count; i++)
    {
        float side = float(i) - float(count - 1) * 0.5;
        float top = 1.15 + 0.24 * float(count - 1) - 0.3 * abs(side);
        float foot = count > 1 ? side * halfWidth * 1.7 / float(count - 1) : 0.0;
        float bend = side * 0.24 + lean * 0.45;
        float height = top * rise, part = clamp(at.y / top, 0.0, 1.0);

        float outside = max(abs(at.x - foot - bend * part * part) - STRING, max(at.y - height, height * smoothstep(0.3, 1.0, age) - at.y));
        result = over(vec4(mix(vec3(1.0), light, part), 1.0) * covered(outside, pixel) * left * 0.8, result);
        float rim = head(at - vec2(foot + bend * rise * rise, height));
        result = over(vec4(mix(vec3(1.0), light, covered(rim + 0.05, pixel)), 1.0) * covered(rim, pixel) * left, result);
    }

    return result * color.a;
}
