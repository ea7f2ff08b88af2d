// The outline of a picture in one colour. It comes in slanting stripes, which grow until they touch.
#pass blend
uniform float _Weight;
vec4 paint()
{
    float along = fract((uv.x * 0.8 + uv.y) * 9.0), soft = fwidth(uv.y) * 9.0;
    return tint() * picture(uv).a * smoothstep(along - soft, along + soft, _Weight * (1.0 + 2.0 * soft));
}
