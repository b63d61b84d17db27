in vec2 vUv;
out vec4 oColor;
uniform sampler2D uSource;

// xy: one pixel.
uniform vec4 uValues[1];

vec4 tap(vec2 pixels) { return textureLod(uSource, vUv + pixels * uValues[0].xy, 0.0); }

// Finds the run of an edge from the brightness at a pixel's corners, and blurs along it only.
void main() {
    vec4 a = tap(vec2(-0.5, -0.5)), b = tap(vec2(0.5, -0.5)), c = tap(vec2(-0.5, 0.5)), d = tap(vec2(0.5, 0.5));
    vec4 corners = vec4(a.g, b.g, c.g, d.g);
    float darkest = min(min(a.g, b.g), min(c.g, d.g)), brightest = max(max(a.g, b.g), max(c.g, d.g));
    oColor = tap(vec2(0.0));
    if (brightest - darkest < max(0.03, brightest * 0.1)) return;

    vec2 run = normalize(vec2(dot(corners, vec4(-1, -1, 1, 1)), dot(corners, vec4(1, -1, 1, -1))) + 1e-5);
    vec2 far = clamp(run / (min(abs(run.x), abs(run.y)) * 6.0 + 0.01), -1.0, 1.0) * 2.0;
    vec4 near = (tap(run * 0.5) + tap(run * -0.5)) * 0.5;
    vec4 wide = near * 0.5 + (tap(far) + tap(-far)) * 0.25;
    oColor = wide.g < darkest || wide.g > brightest ? near : wide;
}
