in vec2 vUv;
out vec4 oColor;

// Red: the whole shape; blue: the part of it in plain sight; green: what nothing hidden is shown through.
uniform sampler2D uSource;

// One pixel, the line's width and the glow's; front line; back line; front fill; back fill.
uniform vec4 uValues[5];

vec2 tap(vec2 pixels) { return textureLod(uSource, vUv + pixels * uValues[0].xy, 0.0).rb; }

vec4 paint(vec2 cover, vec4 front, vec4 back) {
    return front * cover.y + back * (cover.x - cover.y) * (1.0 - step(0.001, textureLod(uSource, vUv, 0.0).g));
}

void main() {
    vec2 line = vec2(0.0), glow = vec2(0.0), here = tap(vec2(0.0)), arm = vec2(1.0, 0.0);
    const mat2 turn = mat2(0.809017, 0.587785, -0.587785, 0.809017);
    for (int i = 0; i < 10; i++) {
        line = max(line, tap(arm * uValues[0].z));
        glow += tap(arm.yx * (uValues[0].z + uValues[0].w * (0.2 + 0.2 * float(i * 2 % 5))));
        arm = turn * arm;
    }
    // The picture's depth is from another sample than the mask's, so lone pixels along folds pass for hidden.
    float beside = max(tap(vec2(1.0, 0.0)).y, tap(vec2(-1.0, 0.0)).y);
    float above = max(tap(vec2(0.0, 1.0)).y, tap(vec2(0.0, -1.0)).y);
    here.y = here.x * max(here.y, max(beside, above));
    oColor = paint(max(line, glow * 0.1), uValues[1], uValues[2]) * (1.0 - here.x) + paint(here, uValues[3], uValues[4]);
}
