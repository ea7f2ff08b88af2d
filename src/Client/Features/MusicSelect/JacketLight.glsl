// Keeps a picture's brightness alone and paints it from dark to light, on its way from another picture (_Blend 0) to its own (1).
#pass blend
uniform sampler2D _SubTex;
uniform float _Blend;
uniform vec4 _Dark;
uniform vec4 _Middle;
uniform vec4 _Light;

vec4 paint()
{
    float brightness = dot(mix(texture(_SubTex, uv), picture(uv), _Blend).rgb, vec3(0.299, 0.587, 0.114));
    vec4 tone = brightness < 0.5 ? mix(_Dark, _Middle, brightness * 2.0) : mix(_Middle, _Light, brightness * 2.0 - 1.0);
    return vec4(tone.rgb, 1.0) * tint();
}
