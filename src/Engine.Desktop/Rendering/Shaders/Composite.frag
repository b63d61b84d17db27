in vec2 vUv;
out vec4 oColor;
uniform sampler2D uSource, uSecond, uTable;

// Gain and saturation; bloom and grain; lift and vignette's start; gamma and vignette's end; vignette colour; time.
uniform vec4 uValues[6];

// A film's response: a slight toe and a long shoulder. ToneCurve holds its inverse.
vec3 toneMap(vec3 x) { return x * (x + 0.1) / (x * (x + 0.42) + 0.13); }

// The table is a row of square slices: red across each, green down, blue from slice to slice.
vec3 lookUp(vec3 c) {
    float size = float(textureSize(uTable, 0).y);
    vec3 place = clamp(c, 0.0, 1.0) * (size - 1.0);
    float slice = floor(place.b);
    vec2 uv = (place.rg + 0.5 + vec2(slice * size, 0.0)) / vec2(size * size, size);
    return mix(textureLod(uTable, uv, 0.0).rgb, textureLod(uTable, uv + vec2(1.0 / size, 0.0), 0.0).rgb, place.b - slice);
}

void main() {
    vec4 source = textureLod(uSource, vUv, 0.0);
    vec3 color = source.rgb;
    float opacity = 1.0, grain = 1.0 / 255.0;
#ifdef EFFECT
    color = (color + textureLod(uSecond, vUv, 0.0).rgb * uValues[1].rgb) * uValues[0].rgb;
#endif
#ifdef TRANSPARENT
    opacity = saturate(source.a < 0.001 ? luminance(color) : source.a);
    color /= max(opacity, 0.001);
#endif
    color = toDisplay(toneMap(max(color, 0.0)));
#ifdef GRADED
    color = pow(max(color + (uValues[2].rgb * 2.0 - 1.0) * (1.0 - color) * 0.5, 1e-5), uValues[3].rgb);
#endif
#ifdef EFFECT
    color = mix(vec3(luminance(color)), color, uValues[0].w);
#ifdef TABLE
    color = lookUp(color);
#endif
    // The corners lie at 0.5.
    float outwards = saturate((length(vUv - 0.5) * 0.7071 - uValues[2].w) / max(uValues[3].w - uValues[2].w, 1e-4));
    color = mix(color, uValues[4].rgb, outwards * outwards * (3.0 - 2.0 * outwards) * uValues[4].a);
    grain += uValues[1].w * 0.25;
#endif
    color += (hash(gl_FragCoord.xy + uValues[5].xy) - 0.5) * grain * 0.99;
    oColor = vec4(clamp(color, 0.0, 1.0), 1.0) * opacity;
}
