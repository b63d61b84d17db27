out vec2 vUv;

// One triangle over the whole target, at the far plane.
void main() {
    vUv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(vUv * 2.0 - 1.0, 1.0, 1.0);
#ifdef FLIPPED
    vUv.y = 1.0 - vUv.y;
#endif
}
