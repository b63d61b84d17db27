in vec3 vPosition;
out vec4 oColor;

uniform sampler2D uSource;

void main() {
    vec4 place = uWorldToShade * vec4(vPosition, 1.0);
    vec3 n = normalize(cross(dFdx(vPosition), dFdy(vPosition)));
    n *= sign(dot(n, uEye.xyz - vPosition));
    vec3 at = place.xyz / max(place.w, 1e-4), axis = vec3(uWorldToShade[0].w, uWorldToShade[1].w, uWorldToShade[2].w);
    if (max(max(abs(at.x), abs(at.y)), abs(at.z)) > 1.0) discard;

    // A soft edge, from two rings around the point.
    vec2 uv = vec2(0.5 + 0.5 * at.x, 0.5 - 0.5 * at.y), texel = 1.0 / vec2(textureSize(uSource, 0));
    float cover = 0.0;
    for (int i = 0; i < 12; i++) {
        float turn = float(i) * 2.4, reach = i < 4 ? 1.2 : 3.2;
        cover += texture(uSource, uv + vec2(cos(turn), sin(turn)) * reach * texel).a;
    }
    float facing = saturate(-3.0 * dot(n, axis)), near = saturate(6.0 - 6.0 * max(abs(at.x), abs(at.y)));
    oColor = vec4(0.0, 0.0, 0.0, cover / 12.0 * uScreen.w * facing * near);
}
