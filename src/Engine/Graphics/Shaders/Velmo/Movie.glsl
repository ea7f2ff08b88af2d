// A picture of a movie: its brightness, and at half the size how far it leans to blue and to red.
#pass blend
uniform sampler2D _Brightness;
uniform sampler2D _Blue;
uniform sampler2D _Red;
vec4 paint()
{
    float blue = texture(_Blue, uv).r - 128.0 / 255.0, red = texture(_Red, uv).r - 128.0 / 255.0;
    vec3 color = texture(_Brightness, uv).r + vec3(1.402 * red, -0.344 * blue - 0.714 * red, 1.772 * blue);
    return vec4(clamp(color, 0.0, 1.0), 1.0) * tint();
}
