// Twelve lanes that run towards the point that notes come from. The place in the field comes from the corners.
#corners
between out vec2 field;
vec4 project(vec4 world)
{
    field = world.xy;
    return _ViewProjection * world;
}
#pixels
between in vec2 field;
#pass blend

uniform float _Opacity;
uniform float _Fever;

const float HORIZON = 5.46, LINE = -2.96, LANE_WIDTH = 1.19, HALF_LANES = 6.0;

vec4 paint()
{
    float view = max((HORIZON - field.y) / (HORIZON - LINE), 1e-4);
    float lane = field.x / (view * LANE_WIDTH), pixel = fwidth(field.x);
    float beyond = (abs(lane) - HALF_LANES) * view * LANE_WIDTH;
    float far = smoothstep(0.02, 0.2, view);

    float floorPart = clamp(0.5 - beyond / pixel, 0.0, 1.0);
    vec4 result = vec4(mix(vec3(0.075, 0.07, 0.21), vec3(0.11, 0.05, 0.17), _Fever), 1.0) * floorPart * mix(0.55, 0.86, smoothstep(0.0, 1.0, view)) * smoothstep(0.0, 0.08, view);

    // Eyes count in pairs: for each hand the middle one is lighter, and the lines between pairs are stronger.
    float isLit = mod(floor(abs(lane) * 0.5), 2.0);
    result += vec4(mix(vec3(0.17, 0.16, 0.36), vec3(0.46, 0.24, 0.3), _Fever), 0.1) * isLit * floorPart * far * 0.42;

    float away = abs(lane - round(lane)) * view * LANE_WIDTH;
    float line = clamp(1.0 - away / pixel, 0.0, 1.0) * floorPart * far;
    bool isBetweenPairs = mod(round(abs(lane)), 2.0) < 0.5;
    result += vec4(0.75, 0.75, 1.0, 0.3) * line * (isBetweenPairs ? 0.5 : 0.24);

    float border = clamp(0.5 - (abs(beyond) - 0.02) / pixel, 0.0, 1.0) * far;
    float glow = exp(-abs(beyond) * mix(7.0, 2.2, _Fever)) * far * 0.6;
    result = result * (1.0 - border) + vec4(0.93, 0.92, 1.0, 1.0) * border;
    result += vec4(mix(vec3(0.45, 0.38, 1.0), vec3(1.5, 0.8, 0.15), _Fever), 0.35) * glow * (1.0 - border);
    return result * color.a * _Opacity;
}
