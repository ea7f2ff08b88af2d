// A thin light line along the middle of its bar.
#pass blend
vec4 paint()
{
    float outside = abs(uv.y - 0.5), pixel = fwidth(uv.y);
    float line = clamp(0.5 - (outside - max(0.05, 0.6 * pixel)) / pixel, 0.0, 1.0);
    float glow = max(1.0 - outside * 2.0, 0.0);
    float strength = max(line * 0.85, glow * glow * 0.3);
    return vec4(mix(vec3(0.62, 0.64, 1.0), vec3(1.0), line) * strength, strength);
}
