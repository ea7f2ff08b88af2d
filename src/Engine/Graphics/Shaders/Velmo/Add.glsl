#pass add
vec4 paint() { return picture(uv) * tint(); }
