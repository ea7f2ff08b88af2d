// Fades by the opacity of a picture that lies over everything it paints.
#corners
uniform mat4 _SoftMaskTrans;
between out vec2 maskPlace;
vec4 project(vec4 world)
{
    maskPlace = (_SoftMaskTrans * world).xy;
    return _ViewProjection * world;
}
#pixels
between in vec2 maskPlace;
uniform sampler2D _SoftMaskTex;
uniform vec4 _SoftMaskRect; // its lower left corner, its size
#pass blend

vec4 paint() { return picture(uv) * tint() * texture(_SoftMaskTex, (maskPlace - _SoftMaskRect.xy) / _SoftMaskRect.zw).a; }
