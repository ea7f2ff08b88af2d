// The ribbon of a hold. Channel 1 holds where its body begins and ends on this height, channel 2 the pulse while it is held and 1 for a
// critical one.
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

const float HORIZON = 5.46, LINE = -2.96;

// How far it is to a border whose distance is known sideways, in pixels straight across: a slanted border is as wide as an upright one.
float across(float sideways)
{
    return abs(sideways) / max(length(vec2(dFdx(sideways), dFdy(sideways))), 1e-5);
}

vec4 paint()
{
    float view = (HORIZON - field.y) / (HORIZON - LINE), pixel = fwidth(field.x);
    float outside = max(uv1.x - field.x, field.x - uv1.y), middle = field.x - (uv1.x + uv1.y) * 0.5, center = abs(middle);
    float pulse = uv2.x;
    vec3 ground = uv2.y > 0.5 ? vec3(0.91, 0.62, 0.12) : vec3(0.13, 0.77, 0.71);
    vec3 light = uv2.y > 0.5 ? vec3(1.0, 0.87, 0.5) : vec3(0.6, 1.0, 0.94);

    // Darker in the middle than towards the borders, with a string along it.
    float rounded = smoothstep(0.0, 1.0, center * 2.0 / max(uv1.y - uv1.x, 1e-4));
    vec4 body = vec4(mix(ground, light, 0.08 + 0.16 * rounded + 0.33 * pulse), 0.76 + 0.1 * pulse);
    body.rgb = mix(body.rgb, vec3(1.0), 0.35 * clamp(1.0 + 0.006 * view / pixel - across(middle), 0.0, 1.0));

    float line = clamp(0.5 + max(0.02 * view / pixel, 0.5) - across(outside), 0.0, 1.0);
    float fade = clamp(1.0 - outside / (0.4 * view), 0.0, 1.0);
    vec4 glow = vec4(light, fade * fade * (0.16 + 0.4 * pulse));
    vec4 mixed = mix(body, glow, clamp(0.5 + sign(outside) * across(outside), 0.0, 1.0));
    mixed = mix(mixed, vec4(1.0, 1.0, 1.0, 0.95), line);

    // What was let go is dull. Far away it comes out of the dark.
    mixed.a *= (color.r < 0.9 ? 0.55 : 1.0) * smoothstep(0.07, 0.14, view) * color.a;
    return vec4(mixed.rgb * color.rgb * mixed.a, mixed.a);
}
