// The light of a single thing. Bright colours cover what they shine out of, faint ones add themselves to what lies around.
#pass blend
vec4 paint()
{
    vec3 light = picture(uv).rgb;
    float strength = max(light.r, max(light.g, light.b));
    return vec4(light, strength * smoothstep(0.25, 0.8, strength)) * tint().a;
}
