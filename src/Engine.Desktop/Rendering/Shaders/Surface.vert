layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec2 aUv;
layout(location = 3) in vec4 aColor;
layout(location = 4) in vec4 aFinish;
layout(location = 10) in float aSlot;

#ifdef BAKED
layout(location = 5) in vec2 aLightUv;
layout(location = 6) in vec4 aLight;
layout(location = 7) in vec4 aLightDirection;
out vec2 vLightUv;
#endif

#ifdef SKINNED
layout(location = 8) in vec4 aBones;
layout(location = 9) in vec4 aWeights;
layout(std140) uniform Bones { vec4 uBones[340 * 3]; };
#endif

// For each instance three rows of its matrix, then its probe, with the probe's main direction in the first three w
// and the place of its first bone in the last.
layout(std140) uniform Instances { vec4 uInstances[64 * 12]; };

// For each slot: colour; emission and layer; tiling; roughness, metalness and the surface map's layer.
layout(std140) uniform Materials { vec4 uMaterials[64 * 4]; };

out vec3 vPosition;
#ifndef SILHOUETTE
out vec3 vNormal, vLight, vLightDirection, vEmission, vFinish;
out vec4 vColor;
out vec2 vUv;
#endif
#ifdef STACKED
flat out float vLayer;
#ifdef MAPPED
flat out float vMapLayer;
#endif
#endif

invariant gl_Position;

void main() {
    int at = gl_InstanceID * 12;
    vec4 point = vec4(aPosition, 1.0);
    vec3 normal = aNormal;

#ifdef SKINNED
    ivec4 bone = ivec4(aBones + uInstances[at + 11].w) * 3;
    mat3x4 skin;
    for (int row = 0; row < 3; row++) {
        skin[row] = uBones[bone.x + row] * aWeights.x + uBones[bone.y + row] * aWeights.y
            + uBones[bone.z + row] * aWeights.z + uBones[bone.w + row] * aWeights.w;
    }
    point.xyz = point * skin;
    normal = vec4(normal, 0.0) * skin;
#endif

    mat3x4 toWorld = mat3x4(uInstances[at], uInstances[at + 1], uInstances[at + 2]);
    vPosition = point * toWorld;
#ifdef REFLECTED
    // What stands on the mirror reaches a little into it, or blurring would show the sky along every wall's foot.
    float height = vPosition.y - uScreen.z;
    vPosition.y -= abs(height) < 0.015 && abs(normal.y) < 0.5 ? 0.2 : 0.0;
    gl_ClipDistance[0] = height + 0.015;
#endif
    gl_Position = uWorldToClip * vec4(vPosition, 1.0);

#ifndef SILHOUETTE
    vec3 squaredScale = toWorld[0].xyz * toWorld[0].xyz + toWorld[1].xyz * toWorld[1].xyz + toWorld[2].xyz * toWorld[2].xyz;
    vec3 n = normalize(vec4(normal / max(squaredScale, 1e-12), 0.0) * toWorld);
    vec3 tint = toLinear(aColor.rgb);
    vNormal = n;
    int slot = int(aSlot) * 4;
    vec4 glow = uMaterials[slot + 1], tiling = uMaterials[slot + 2];
    vUv = aUv * tiling.xy + tiling.zw;
    vColor = vec4(tint, aColor.a) * uMaterials[slot];
    vEmission = tint * glow.rgb * aFinish.a;
    vFinish = aFinish.rgb * vec3(uMaterials[slot + 3].xy, 1.0);
#ifdef STACKED
    vLayer = glow.w;
#ifdef MAPPED
    vMapLayer = uMaterials[slot + 3].z;
#endif
#endif

#ifdef BAKED
    vLightUv = aLightUv;
    vLight = unpackLight(aLight);
    vLightDirection = aLightDirection.xyz * 2.008 - 1.008;
#else
    vec4 y = uInstances[at + 4], z = uInstances[at + 5], mean = uInstances[at + 3];
    vec3 light = mean.rgb + y.rgb * n.y + z.rgb * n.z + uInstances[at + 6].rgb * n.x
        + uInstances[at + 7].rgb * (n.x * n.y) + uInstances[at + 8].rgb * (n.y * n.z)
        + uInstances[at + 9].rgb * (3.0 * n.z * n.z - 1.0) + uInstances[at + 10].rgb * (n.x * n.z)
        + uInstances[at + 11].rgb * (n.x * n.x - n.y * n.y);
    // Under one strong lamp the harmonics ring below zero on the far side.
    vLight = max(light, mean.rgb * 0.2);
    vLightDirection = vec3(mean.w, y.w, z.w);
#endif
#endif
}
