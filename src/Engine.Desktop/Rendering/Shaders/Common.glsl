layout(std140) uniform View {
    mat4 uWorldToClip;
    mat4 uWorldToShadow;
    mat4 uWorldToShade;
    vec4 uEye;    // w: metres in a texel of the shadow map
    vec4 uFog;    // w: density, as a power of two
    vec4 uScreen; // xy: one pixel, z: height of the mirror, w: strength of a projected shade
};

// Close to sRGB and far cheaper than a power.
vec3 toLinear(vec3 c) { return c * (c * (c * 0.305306 + 0.682171) + 0.012523); }

vec3 toDisplay(vec3 c) {
    vec3 second = sqrt(c), fourth = sqrt(second);
    return min(12.92 * c, max(0.585122 * second + 0.783140 * fourth - 0.368263 * sqrt(fourth), 0.04));
}

vec3 unpackLight(vec4 stored) {
    vec3 root = stored.rgb * (stored.a * 8.0);
    return root * root;
}

float saturate(float x) { return clamp(x, 0.0, 1.0); }
float luminance(vec3 c) { return dot(c, vec3(0.25, 0.65, 0.1)); }

float hash(vec2 p) {
    vec3 q = fract(p.xyx * 0.1031);
    q += dot(q, q.yzx + 33.33);
    return fract((q.x + q.y) * q.z);
}
