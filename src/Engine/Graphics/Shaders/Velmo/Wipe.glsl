// A colour in the shape of a mask, at _Scale times its size, about a point that is counted from the middle.
#pass blend
uniform sampler2D _MaskTex;
uniform vec4 _Color;
uniform float _OffsetX;
uniform float _OffsetY;
uniform float _Scale;

vec4 paint()
{
    vec2 at = (uv - 0.5 - vec2(_OffsetX, _OffsetY)) / max(_Scale, 1e-4) + 0.5;
    bool isInside = all(greaterThanEqual(at, vec2(0.0))) && all(lessThanEqual(at, vec2(1.0)));
    return isInside ? texture(_MaskTex, at).a * vec4(_Color.rgb * _Color.a, _Color.a) : vec4(0.0);
}
