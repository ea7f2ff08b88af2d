// Keeps a picture's brightness alone and paints it from dark to light.
#pass blend
uniform vec4 _Dark;
uniform vec4 _Middle;
uniform vec4 _Light;

vec4 paint()
{
    vec4 own = picture(uv) * tint();
    float brightness = dot(own.rgb, vec3(0.299, 0.587, 0.114)) / max(own.a, 1e-4);
    vec4 tone = brightness < 0.5 ? mix(_Dark, _Middle, brightness * 2.0) : mix(_Middle, _Light, brightness * 2.0 - 1.0);
    return vec4(tone.rgb, 1.0) * own.a;
}
