in vec2 vUv;
out vec4 oColor;
uniform sampler2D uSource, uSecond;

// xy: how far the taps reach.
uniform vec4 uValues[1];

vec3 tap(float x, float y) { return textureLod(uSource, vUv + vec2(x, y) * uValues[0].xy, 0.0).rgb; }

void main() {
#ifdef STREAKS
    vec3 sum = tap(0.0, 0.0) * 0.2 + (tap(0.6, 1.0) + tap(-0.6, -1.0)) * 0.17 + (tap(-1.0, 2.1) + tap(1.0, -2.1)) * 0.12
        + (tap(0.8, 3.3) + tap(-0.8, -3.3)) * 0.07 + (tap(-0.3, 4.7) + tap(0.3, -4.7)) * 0.04;
#else
    vec3 sum = (tap(-1.0, -1.0) + tap(1.0, -1.0) + tap(-1.0, 1.0) + tap(1.0, 1.0)) * 0.25;
#endif
#ifdef CENTERED
    sum = mix(sum, tap(0.0, 0.0), 0.3);
#endif
#ifdef BRIGHT
    float peak = max(sum.r, max(sum.g, sum.b));
    sum *= smoothstep(0.5, 2.5, peak) * min(1.0, 12.0 / (peak + 1e-4));
#endif
#ifdef SUMMED
    sum += textureLod(uSecond, vUv, 0.0).rgb;
#endif
    oColor = vec4(sum, 1.0);
}
