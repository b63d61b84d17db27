using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>What the match adds to the arcade: the safe under its drill, the van's trolley, and what players drop.</summary>
internal static class ArcadeLoot
{
    private const uint Canvas = 0x6A7A3C;
    private const uint Steel = 0x8A97A0;
    private const uint DarkSteel = 0x343C44;

    /// <summary>Against the office's wall, as somebody has to stand before it.</summary>
    public static void AddSafe(SceneObject drill)
    {
        var safe = drill.AddChild("Safe");
        safe.Transform.LocalPosition = new(1, 0.75f, 0);
        safe.AddBox("SafeBody", default, new(0.8f, 1.5f, 1), DarkSteel);
        safe.AddBox("SafeInside", new(-0.4f, 0, 0), new(0.02f, 1.2f, 0.74f), 0xFFB840, glow: 1.5f);
        var door = safe.AddBox("SafeDoor", new(-0.44f, 0, 0), new(0.08f, 1.3f, 0.84f), Steel).SceneObject;
        door.AddBox("SafeWheel", new(-0.07f, 0.1f, 0.2f), new(0.06f, 0.2f, 0.2f), 0xFFD24A);
        door.AddBox("Drill", new(-0.26f, 0.1f, -0.2f), new(0.34f, 0.16f, 0.16f), 0xE07820);
        door.AddBox("DrillLamp", new(-0.26f, 0.2f, -0.2f), new(0.06f, 0.04f, 0.06f), 0xFF3020, glow: 8);
        safe.Add(new SafeDoor { _door = door });
    }

    public static void AddTrolley(SceneObject van)
    {
        van.AddBox("Trolley", new(0, 0.22f, 0), new(0.8f, 0.08f, 1.3f), Steel);
        van.AddBox("TrolleyHandle", new(-0.38f, 0.6f, 0), new(0.05f, 0.7f, 1.2f), DarkSteel);
        var bags = Enumerable.Range(0, Round.Bags).Select(i => AddBag(van, new(0.05f, 0.4f, 0.3f * i - 0.45f)));
        var notes = van.AddChild("Notes");
        notes.Transform.LocalPosition = new(0, 0.6f, 0);
        var particles = notes.AddParticles(
            Shaders.Transparent,
            0x60C070,
            new()
            {
                Duration = 1,
                PlaysOnAwake = false,
                Burst = 36,
                Spread = 60,
                Lifetime = new(0.8f, 1.8f),
                Speed = new(1, 3.5f),
                Size = new(0.05f, 0.09f),
                Drag = 2,
                Gravity = 0.25f,
            }
        );
        van.Add(
            new BagPile
            {
                _bags = [.. bags],
                _cash = notes.Add(
                    new ParticleSystemFx { particles = particles, id = ParticleSystemFx.Id.CurrencyFlyingCash }
                ),
            }
        );
    }

    public static MeshRenderer AddBag(SceneObject parent, Vector3 center) =>
        parent.AddBox("MoneyBag", center, new(0.5f, 0.3f, 0.24f), Canvas);

    public static void AddGun(SceneObject pickup)
    {
        pickup.AddBox("DroppedGun", new(0.3f, 0.05f, 0), new(0.07f, 0.08f, 0.5f), 0x20242C);
        pickup.AddBox("DroppedGrip", new(0.22f, 0.05f, -0.16f), new(0.16f, 0.07f, 0.09f), 0x8A5A34);
    }

    public static void AddKnife(SceneObject projectile)
    {
        projectile.AddBox("KnifeBlade", new(0, 0, -0.06f), new(0.04f, 0.012f, 0.2f), 0xC8D0D8);
        projectile.AddBox("KnifeGrip", new(0, 0, -0.2f), new(0.035f, 0.025f, 0.11f), 0x20242C);
        projectile.Add(
            new TrailRenderer
            {
                Lifetime = 0.35f,
                StartWidth = 0.03f,
                EndWidth = 0.005f,
                SharedMaterial = new Material("KnifeTrail", Shaders.Additive) { Color = Color.Hex(0x90C8FF) },
            }
        );
        projectile.Add(new TrailStretch { m_EndWidthIncreaseMultiplier = 6 });
    }

    private sealed class SafeDoor : GlobalEventListener
    {
        [Serialized]
        internal SceneObject _door = null!;

        public override void OnEvent(G_SafeWonEvent inEvent) => _door.IsActive = false;
    }
}

/// <summary>Shows as many bags as there are. Notes fly for each that comes, if it has any.</summary>
internal sealed class BagPile : EntityListener<IB_ContentState>
{
    [Serialized]
    internal MeshRenderer[] _bags = [];

    [Serialized]
    internal ParticleSystemFx? _cash;

    private int _count;

    protected override void LateUpdate()
    {
        if (State.ContentCount > _count)
        {
            _cash?.Play();
        }

        _count = State.ContentCount;
        foreach (var (i, bag) in _bags.Index())
        {
            bag.Enabled = i < State.ContentCount;
        }
    }
}
