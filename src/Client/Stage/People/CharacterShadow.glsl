// The soft shadow of a foot.
#pass blend depth
uniform float _Alpha;
vec4 paint()
{
    float dark = smoothstep(1.0, 0.0, length(uv * 2.0 - 1.0) / 0.42);
    return vec4(0.04, 0.03, 0.12, 1.0) * dark * 0.75 * _Alpha;
}
