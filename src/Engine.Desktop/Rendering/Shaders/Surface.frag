in vec3 vPosition, vNormal, vLight, vLightDirection, vEmission, vFinish;
in vec4 vColor;
in vec2 vUv;
#ifdef BAKED
in vec2 vLightUv;
#endif
#ifdef STACKED
flat in float vLayer;
#ifdef MAPPED
flat in float vMapLayer;
#endif
#endif
out vec4 oColor;

uniform sampler2D uAlbedo, uSurfaceMap, uLightmap, uLightDirection, uMirror, uMirrorStreaks, uShade;
uniform samplerCube uReflection;
uniform sampler2DShadow uShadow;
uniform sampler2DArray uStack;

// x: bumpiness, y: mirror.
uniform vec4 uValues[1];

// Lowest corner and one over the reflection's brightness; highest corner; where the reflection was taken.
uniform vec4 uRoom[3];

// For each: place and one over the squared range, or direction and 0; light and cone's slope; axis and cone's offset.
uniform vec4 uLights[4 * 3];
uniform int uLightCount;

float highlight(vec3 n, vec3 toEye, vec3 toLight, float roughness) {
    vec3 between = normalize(toEye + toLight);
    float nh = saturate(dot(n, between)), lh = dot(toLight, between);
    float alpha = roughness * roughness, squared = alpha * alpha;
    float d = nh * nh * (squared - 1.0) + 1.0001;
    return squared / (d * d * max(0.1, lh * lh) * (alpha * 4.0 + 2.0));
}

// The share of its surroundings that a surface reflects: a fit to the integral over the microfacets.
vec3 reflectance(vec3 headOn, float roughness, float facing) {
    vec4 r = roughness * vec4(-1.0, -0.0275, -0.572, 0.022) + vec4(1.0, 0.0425, 1.04, -0.04);
    float grazing = min(r.x * r.x, exp2(-9.28 * facing)) * r.x + r.y;
    vec2 terms = vec2(-1.04, 1.04) * grazing + r.zw;
    return headOn * terms.x + max(terms.y, 0.0);
}

vec3 roomReflection(vec3 ray, float roughness) {
    vec3 toWalls = (mix(uRoom[0].xyz, uRoom[1].xyz, step(0.0, ray)) - vPosition) / (ray + 1e-6);
    float reach = max(min(toWalls.x, min(toWalls.y, toWalls.z)), 0.5) + roughness * 4.0;
    vec3 direction = vPosition + ray * reach - uRoom[2].xyz;
    return unpackLight(textureLod(uReflection, direction, roughness * (6.6 - 3.0 * roughness) + 0.3));
}

// Leans the normal along the directions in which u and v grow, which neighbouring pixels tell.
vec3 lean(vec3 n, vec2 by) {
    vec3 acrossY = cross(dFdy(vPosition), n), acrossX = cross(n, dFdx(vPosition));
    vec2 uvX = dFdx(vUv), uvY = dFdy(vUv);
    vec3 alongU = acrossY * uvX.x + acrossX * uvY.x, alongV = acrossY * uvX.y + acrossX * uvY.y;
    float scale = inversesqrt(max(max(dot(alongU, alongU), dot(alongV, alongV)), 1e-30));
    return (alongU * by.x + alongV * by.y) * (scale * sign(dot(dFdx(vPosition), acrossY)));
}

float keyShadow(vec3 n) {
    vec3 place = (uWorldToShadow * vec4(vPosition + n * (uEye.w * 2.5), 1.0)).xyz * 0.5 + 0.5;
    place.z = min(place.z, 0.9999);
    vec2 a = vec2(1.2, 0.5) / vec2(textureSize(uShadow, 0)), b = vec2(-a.y, a.x);
    float lit = texture(uShadow, place + vec3(a, 0.0)) + texture(uShadow, place - vec3(a, 0.0))
        + texture(uShadow, place + vec3(b, 0.0)) + texture(uShadow, place - vec3(b, 0.0));
    return max(lit * 0.25, step(0.5, max(abs(place.x - 0.5), abs(place.y - 0.5))));
}

// What moving things above take from the baked light: most where they touch the ground.
float groundShade(float upward) {
    vec3 place = (uWorldToShade * vec4(vPosition, 1.0)).xyz;
    vec2 cover = textureLod(uShade, place.xy * 0.5 + 0.5, 0.0).rg;
    float metresAbove = (cover.g / max(cover.r, 0.002) - (place.z * 0.5 + 0.5)) * 8.0;
    float nearness = saturate(metresAbove * 8.0 + 1.2) * saturate(0.8 - metresAbove * 0.27);
    float inside = saturate(8.0 - 8.0 * max(abs(place.x), abs(place.y)));
    float open = 1.0 - min(cover.r * 1.7, 1.0) * nearness * inside * saturate(upward * 2.0 - 0.5);
    return open * open;
}

void main() {
    // With several samples to a pixel, values are read beside thin triangles, and may be anything there.
    vec4 base = max(vColor, 0.0);
    vec3 color = vEmission, gloss = vec3(0.0);
#if defined(STACKED) || defined(TEXTURED)
#ifdef STACKED
    vec4 texel = texture(uStack, vec3(vUv, vLayer));
#else
    vec4 texel = texture(uAlbedo, vUv);
#endif
    texel.rgb = toLinear(texel.rgb);
    base *= texel;
    color *= texel.rgb;
#endif
#ifdef CUTOUT
    if (base.a < 0.5) discard;
#endif

    vec3 toEye = uEye.xyz - vPosition;
    float range = length(toEye);

#ifdef UNLIT
    color += base.rgb;
#else
    toEye /= range;
    vec3 n = normalize(vNormal), leaning = vec3(0.0);
#ifdef TWOSIDED
    n = dot(n, toEye) < 0.0 && !gl_FrontFacing ? -n : n;
#endif
    float roughness = saturate(vFinish.x), metallic = saturate(vFinish.y);
    vec3 light = max(vLight, 0.0), towards = vLightDirection;
#ifdef BAKED
    light += unpackLight(textureLod(uLightmap, vLightUv, 0.0));
#if (defined(MAPPED) || defined(GLOSSY)) && !defined(MIRROR)
    towards += textureLod(uLightDirection, vLightUv, 0.0).xyz * 2.008 - 1.008;
#endif
#endif
    light *= vFinish.z;
    float shade = 1.0;
#ifdef SHADED
    shade = groundShade(n.y);
    light *= shade;
#endif

#ifdef MAPPED
#ifdef STACKED
    vec4 map = texture(uStack, vec3(vUv, vMapLayer));
#else
    vec4 map = texture(uSurfaceMap, vUv);
#endif
    roughness *= map.b;
    metallic *= map.a;
    leaning = lean(n, (map.xy * 2.008 - 1.008) * uValues[0].x);
    light *= clamp(1.0 + 1.5 * dot(leaning, towards) - 0.25 * dot(leaning, leaning), 0.25, 1.75);
    n = normalize(n + leaning);
#endif

    vec3 headOn = mix(vec3(0.04), base.rgb, metallic);
    float sheen = 0.0;
#ifdef GLOSSY
    // Where the normal turns far within one pixel, a sharp highlight would sparkle.
    vec3 turn = fwidth(n);
    roughness = min(sqrt(roughness * roughness + min(0.2 * (turn.x + turn.y + turn.z), 0.16)), 1.0);
    vec3 reflected = reflectance(headOn, roughness, saturate(dot(n, toEye)));
    sheen = reflected.g;
#ifdef MIRROR
    vec2 pixel = gl_FragCoord.xy * uScreen.xy;
    pixel += vec2(leaning.x + leaning.z, 2.0 * (leaning.z - leaning.x)) * (0.25 / (range + 2.0));
    vec3 image = mix(textureLod(uMirror, pixel, 0.0).rgb, textureLod(uMirrorStreaks, pixel, 0.0).rgb, saturate(roughness * 3.6 - 0.05));
    gloss = image * reflected * (uValues[0].y * (0.3 + shade));
    sheen *= uValues[0].y;
#else
    // The reflection was taken in the open; where less light arrives than there, less is reflected.
    float exposed = min(luminance(light) * uRoom[0].w, 1.15);
    gloss = roomReflection(reflect(-toEye, n), roughness) * reflected * exposed;
    float focus = length(towards) + 1e-4;
    float shine = highlight(n, toEye, towards / focus, max(roughness, 0.55 - 0.3 * focus));
    gloss += light * headOn * (shine * focus * 0.6 * saturate(dot(n, towards) * 6.0));
#endif
#endif

#ifdef LAMPLIT
    for (int i = 0; i < uLightCount; i++) {
        vec4 place = uLights[i * 3], glow = uLights[i * 3 + 1], cone = uLights[i * 3 + 2];
        vec3 toLight = place.w > 0.0 ? place.xyz - vPosition : place.xyz;
        float squared = dot(toLight, toLight);
        toLight *= inversesqrt(squared);
        float fade = saturate(1.0 - squared * place.w * squared * place.w);
        float inCone = saturate(dot(toLight, cone.xyz) * glow.w + cone.w);
        float share = saturate(dot(n, toLight)) * fade * fade * inCone * inCone / max(squared, 0.1);
#ifdef SHADOWED
        if (i == 0) share *= keyShadow(normalize(vNormal));
#endif
        vec3 arriving = glow.rgb * (share * mix(vFinish.z, 1.0, 0.5));
        light += arriving;
#ifdef GLOSSY
        gloss += arriving * headOn * highlight(n, toEye, toLight, max(roughness, 0.18));
#endif
    }
#endif

#ifdef GLOSSY
    color += base.rgb * light * ((1.0 - metallic) * (1.0 - sheen));
#else
    color += base.rgb * light * (1.0 - 0.4 * metallic);
#endif

#ifdef SKINNED
    // The nap of cloth catches light at its edges, which parts people from the dark behind them. Not on flat tops.
    float edge = 1.0 - saturate(dot(n, toEye)), nap = saturate(2.0 * roughness - 0.9) * saturate(2.5 - 3.0 * n.y);
    edge *= edge;
    color += light * (0.18 + 0.8 * base.rgb) * (edge * edge * nap);
#endif
#endif

    // Opacity is multiplied in. Highlights are capped, or one sample of them would outshine a smoothed edge.
    float clear = exp2(-range * uFog.w), opacity = 1.0;
    gloss = min(gloss, 6.0);
#if defined(ADDITIVE)
    oColor = vec4(color * base.a * clear, 0.0);
#else
#if defined(GLASS)
    opacity = base.a + (1.0 - base.a) * sheen;
    color = color * base.a + gloss;
#elif defined(FADED)
    opacity = base.a;
    color = (color + gloss) * opacity;
#else
    color += gloss;
#endif
    oColor = vec4(mix(uFog.rgb * opacity, color, clear), opacity);
#endif
}
