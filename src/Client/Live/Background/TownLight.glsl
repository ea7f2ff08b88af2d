// Lights a picture of the night by the colours of a blurred jacket. Mixed with its own colours they would turn grey.
#pass blend
uniform sampler2D _Light;

const vec3 BRIGHTNESS = vec3(0.299, 0.587, 0.114);

vec4 paint()
{
    vec4 own = picture(uv);
    vec3 light = texture(_Light, uv).rgb;
    light /= max(max(light.r, max(light.g, light.b)), 0.3);
    light = max(mix(vec3(dot(light, BRIGHTNESS)), light, 1.7), 0.0);

    float brightness = dot(own.rgb, BRIGHTNESS);
    vec3 lit = mix(light * 0.1 + vec3(0.02, 0.015, 0.07), light * 0.95, smoothstep(0.0, 0.75, brightness));
    return vec4(mix(lit, own.rgb, smoothstep(0.55, 0.9, brightness) * 0.6), own.a) * tint();
}
