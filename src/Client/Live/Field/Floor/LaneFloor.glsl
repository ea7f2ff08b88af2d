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

const float HORIZON = 5.46, LINE = -2.96, LANE_WIDTH = 1.19, HALF_LANES = 6.0;

vec4 paint()
{
    float view = max((HORIZON - field.y) / (HORIZON - LINE), 1e-4);
    float lane = field.x / (view * LANE_WIDTH), pixel = fwidth(field.x);
    float beyond = (abs(lane) - HALF_LANES) * view * LANE_WIDTH;
    float far = smoothstep(0.02, 0.2, view);

    float floorPart = clamp(0.5 - beyond / pixel, 0.0, 1.0);
    vec4 result = vec4(0.075, 0.07, 0.21, 1.0) * floorPart * mix(0.55, 0.86, smoothstep(0.0, 1.0, view)) * smoothstep(0.0, 0.08, view);

    float between_ = abs(lane - round(lane)) * view * LANE_WIDTH;
    float string = clamp(1.0 - between_ / pixel, 0.0, 1.0) * floorPart * far;
    result += vec4(0.75, 0.75, 1.0, 0.3) * string * 0.16;

    float border = clamp(0.5 - (abs(beyond) - 0.02) / pixel, 0.0, 1.0) * far;
    float glow = exp(-abs(beyond) * 7.0) * far * 0.6;
    result = result * (1.0 - border) + vec4(0.93, 0.92, 1.0, 1.0) * border;
    result += vec4(0.45, 0.38, 1.0, 0.35) * glow * (1.0 - border);
    return result * color.a * _Opacity;
}
