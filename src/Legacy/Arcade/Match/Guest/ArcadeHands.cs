using Engine.Content;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Items;
using Legacy.Springs.StiffnessAndDumping;
using static Legacy.Items.WeaponDefs;

namespace Legacy.Arcade.Match;

/// <summary>The player's own arm with what it holds, which kicks back with each shot.</summary>
internal sealed class ArcadeHands : Component
{
    private const float Kick = 0.035f;

    private static readonly Vector3 Rest = new(0.19f, -0.2f, 0.34f);
    private static readonly Vector3 Aimed = new(0, -0.125f, 0.28f);

    [Serialized]
    internal SceneObject[] _models = [];

    [Serialized]
    internal MuzzleFlash[] _flashes = [];

    private AdvancedTransformSpring? _spring;
    private Transform _muzzle = null!;

    private enum Model
    {
        Pistol,
        Rifle,
        Shotgun,
        Knife,
        Grenade,
    }

    public Vector3 Muzzle => _muzzle.Position;

    public bool IsAiming { get; set; }

    public static void Build(SceneObject eyes)
    {
        var hands = eyes.AddChild("Hands");
        hands.Transform.LocalPosition = Rest;
        hands.Transform.LocalScale = new(0.62f);
        SceneObject Make(Action<SceneObject> build)
        {
            var model = hands.AddChild("Model");
            build(model);
            model.IsActive = false;
            return model;
        }

        hands.AddBox("Arm", new(0.02f, -0.04f, -0.06f), new(0.09f, 0.1f, 0.34f), 0x30343C);
        hands.AddBox("Hand", new(0, 0, 0.14f), new(0.06f, 0.08f, 0.08f), 0xD8B090);
        List<MuzzleFlash> flashes = [];
        SceneObject[] models =
        [
            Make(gun =>
            {
                gun.AddBox("Slide", new(0, 0.07f, 0.22f), new(0.036f, 0.05f, 0.26f), 0x4A525C);
                gun.AddBox("Barrel", new(0, 0.04f, 0.24f), new(0.03f, 0.03f, 0.2f), 0x1A1C22);
                gun.AddBox("Bead", new(0, 0.1f, 0.33f), new(0.008f, 0.012f, 0.012f), 0x40E0FF, glow: 8);
                flashes.Add(gun.AddMuzzle(new(0, 0.07f, 0.38f), 0.5f));
            }),
            Make(gun =>
            {
                gun.AddBox("Receiver", new(0, 0.05f, 0.16f), new(0.05f, 0.09f, 0.4f), 0x2C323A);
                gun.AddBox("Guard", new(0, 0.05f, 0.46f), new(0.045f, 0.06f, 0.26f), 0x8A5A34);
                gun.AddBox("Barrel", new(0, 0.06f, 0.68f), new(0.022f, 0.022f, 0.24f), 0x1A1C22);
                gun.AddBox("Magazine", new(0, -0.06f, 0.26f), new(0.035f, 0.16f, 0.07f), 0x1A1C22);
                gun.AddBox("Sight", new(0, 0.115f, 0.2f), new(0.03f, 0.035f, 0.08f), 0x1A1C22);
                gun.AddBox("Bead", new(0, 0.125f, 0.24f), new(0.007f, 0.007f, 0.01f), 0xFF4030, glow: 9);
                flashes.Add(gun.AddMuzzle(new(0, 0.06f, 0.82f), 0.7f));
            }),
            Make(gun =>
            {
                gun.AddBox("Receiver", new(0, 0.05f, 0.14f), new(0.055f, 0.09f, 0.34f), 0x4A525C);
                gun.AddBox("Barrel", new(0, 0.07f, 0.52f), new(0.036f, 0.036f, 0.5f), 0x1A1C22);
                gun.AddBox("Pump", new(0, 0.025f, 0.46f), new(0.055f, 0.05f, 0.2f), 0x6A4A30);
                gun.AddBox("Bead", new(0, 0.095f, 0.74f), new(0.008f, 0.012f, 0.012f), 0xFFD24A, glow: 8);
                flashes.Add(gun.AddMuzzle(new(0, 0.07f, 0.8f), 1));
            }),
            Make(knife =>
            {
                knife.AddBox("KnifeGrip", new(0, 0.03f, 0.16f), new(0.03f, 0.03f, 0.12f), 0x20242C);
                knife.AddBox("KnifeBlade", new(0, 0.03f, 0.32f), new(0.012f, 0.035f, 0.2f), 0xC8D0D8);
            }),
            Make(grenade =>
            {
                grenade.AddBox("GrenadeBody", new(0, 0.07f, 0.17f), new(0.08f, 0.12f, 0.08f), 0x4A5A34);
                grenade.AddBox("GrenadeLever", new(0.045f, 0.09f, 0.17f), new(0.015f, 0.1f, 0.03f), 0xC8D0D8);
            }),
        ];
        hands.Add(new ArcadeHands { _models = models, _flashes = [.. flashes] });
    }

    public void Hold(WeaponItem? weapon)
    {
        var model = ModelOf(weapon);
        for (var place = 0; place < _models.Length; place++)
        {
            _models[place].IsActive = weapon is not null && place == (int)model;
        }

        _muzzle = (int)model < _flashes.Length ? _flashes[(int)model].Transform : Transform;
    }

    public void Shoot(WeaponItem weapon)
    {
        var model = (int)ModelOf(weapon);
        if (model < _flashes.Length)
        {
            _flashes[model].Flash();
        }

        _spring?.AddVelocity(0, Kick * 0.25f, -Kick * Math.Clamp(weapon.DamageMax * weapon.Pellets / 40, 0.6f, 2));
    }

    protected override void Awake()
    {
        _muzzle = Transform;
        _spring = new(Transform, TransformTypes.Position, new(new(0.16f), new(0.34f))) { m_TargetValue = Rest };
    }

    protected override void OnEnable() => Application.Ticks.PhysicsStep += Swing;

    protected override void OnDisable() => Application.Ticks.PhysicsStep -= Swing;

    private static Model ModelOf(WeaponItem? weapon) =>
        weapon?.WeaponID switch
        {
            WeaponID.ThrowingKnife => Model.Knife,
            WeaponID.FragGrenade or WeaponID.FlashGrenade => Model.Grenade,
            { } id when GetWeaponClass(id) == WeaponClass.Shotgun => Model.Shotgun,
            { } id when GetWeaponSlot(id) == WeaponDefs.WeaponSlot.Big => Model.Rifle,
            _ => Model.Pistol,
        };

    private void Swing(float seconds)
    {
        _spring!.m_TargetValue = IsAiming ? Aimed : Rest;
        _spring.FixedUpdate(seconds);
    }
}
