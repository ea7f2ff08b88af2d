#pass multiply
vec4 paint() { return picture(uv) * tint(); }
