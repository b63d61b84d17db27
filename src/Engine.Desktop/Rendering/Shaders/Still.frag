in vec2 vUv;
out vec4 oColor;
uniform sampler2D uSource;

// xy: the part of the picture that is in sight, either way; z: opacity.
uniform vec4 uValues[1];

void main() {
    vec2 uv = (vUv - 0.5) * uValues[0].xy + 0.5;
    oColor = vec4(textureLod(uSource, uv, 0.0).rgb, 1.0) * uValues[0].z;
}
