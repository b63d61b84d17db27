out vec4 oColor;

// Red says that something is there; green how deep.
void main() { oColor = vec4(1.0, gl_FragCoord.z, 1.0, 1.0); }
