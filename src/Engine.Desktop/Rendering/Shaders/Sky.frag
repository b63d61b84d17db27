in vec2 vUv;
out vec4 oColor;

// The view's right, up and forward; zenith and stars; horizon and clouds; way to the moon and time; moonlight.
uniform vec4 uValues[7];

float noise(vec2 p) {
    vec2 cell = floor(p), f = smoothstep(0.0, 1.0, p - cell);
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), f.x), mix(hash(cell + vec2(0, 1)), hash(cell + 1.0), f.x), f.y);
}

void main() {
    vec2 across = vUv * 2.0 - 1.0;
    vec3 ray = normalize(uValues[0].xyz * across.x + uValues[1].xyz * across.y + uValues[2].xyz);
    vec4 zenith = uValues[3], horizon = uValues[4], moon = uValues[5];
    vec3 moonlight = uValues[6].rgb;
    float height = max(ray.y, 0.0);
    vec3 sky = mix(horizon.rgb, zenith.rgb, sqrt(height));

    vec2 field = ray.xz / (1.0 + height) * 230.0, cell = floor(field);
    float rank = hash(cell), spot = length(field - cell - 0.3 - 0.4 * vec2(hash(cell + 17.0), hash(cell + 41.0)));
    sky += saturate(rank * 40.0 - 39.0) * saturate(1.0 - spot * 4.0) * height * zenith.w * 0.7;

    float fromMoon = length(ray - moon.xyz);
    vec3 aura = moonlight * (0.0016 / (fromMoon * fromMoon + 0.008));

    // Haze carries the light far along the horizon.
    float low = 1.0 - min(height * 1.6, 1.0), facing = saturate(dot(normalize(ray.xz), normalize(moon.xz)) * 0.5 + 0.5);
    aura += moonlight * (low * low * facing * facing * 0.9);
    sky += aura + mix(moonlight, vec3(luminance(moonlight) * 1.5), 0.7) * saturate((0.022 - fromMoon) * 500.0) * 4.0;

    vec2 deck = ray.xz / (height + 0.22) * 1.4 + moon.w * vec2(0.012, 0.005) + 50.0;
    float vapour = noise(deck) * 0.55 + noise(deck * 2.3) * 0.3 + noise(deck * 5.7) * 0.15;
    float cloud = smoothstep(0.0, 0.35, vapour - 0.9 + horizon.w * 0.95);
    sky = mix(sky, horizon.rgb * (1.25 - 0.6 * height - 0.3 * cloud) + aura * 0.7, cloud * 0.85);

    oColor = vec4(mix(uFog.rgb, sky, uFog.w > 0.0 ? saturate(height * 7.0) : 1.0), 1.0);
}
