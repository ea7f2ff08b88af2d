// Its corners are given from (-1, -1) to (1, 1) of the target, whatever the camera sees.
#pass blend
#corners
vec4 project(vec4 world) { return vec4(world.xy, 0.0, 1.0); }
#pixels
vec4 paint() { return picture(uv) * tint(); }
