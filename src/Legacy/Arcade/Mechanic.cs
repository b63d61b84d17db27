/*
 * Builds a figure out of boxes and walks it back and forth along its local x axis, swinging its
 * limbs by the distance covered. The static method assembles body, limbs and shadow renderer.
 * Start then gives the renderer its target and enables it, and Update moves the figure before it
 * refreshes the shadow. The shadow's own camera renders on demand, when a helper on the torso
 * reports that another camera is about to draw it.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Lighting;

namespace Legacy.Arcade;

/// <summary>Walks up and down the workshop, with a shadow that leans away from the lamps.</summary>
public sealed class Mechanic : Component
{
    /// <summary>
    /// Half the walk: x runs from -1.3 to 1.3, so a lap there and back is 5.2 long and takes about
    /// 5.8 seconds.
    /// </summary>
    private const float Reach = 1.3f;
    private const float Speed = 0.9f;
    private const float Stride = 5;
    private const uint Skin = 0xD8A078;

    [Serialized]
    internal Transform _body = null!;

    /// <summary>Left leg, right leg, right arm, left arm; each turns about its upper end.</summary>
    [Serialized]
    internal Transform[] _limbs = [];

    [Serialized]
    internal ShadowRenderer _shadow = null!;

    /// <summary>
    /// The whole distance so far. Place and swing both derive from it, so the steps keep pace with
    /// the walk.
    /// </summary>
    private float _walked;

    [Corner(x: 25, z: 13.2f)]
    public static void MechanicAtWork(SceneObject corner)
    {
        var body = corner.AddChild("Mechanic");
        body.AddBox("Torso", new(0, 1.13f, 0), new(0.4f, 0.56f, 0.24f), 0x2F5E9E);
        body.AddBox("Bib", new(0, 1.16f, 0.125f), new(0.26f, 0.34f, 0.03f), 0xE8A030);
        body.AddBox("Head", new(0, 1.57f, 0), new(0.24f, 0.26f, 0.24f), Skin);
        body.AddBox("Glasses", new(0, 1.6f, 0.12f), new(0.2f, 0.05f, 0.03f), 0x181A22);
        body.AddBox("Cap", new(0, 1.71f, 0.03f), new(0.27f, 0.08f, 0.32f), 0xC83A30);
        var shadow = corner.AddChild("Shadow");
        // Stays disabled until Start has set its target. The projector ignores the layer that the
        // body is put on below, so the shadow does not fall on the figure itself.
        var renderer = new ShadowRenderer
        {
            Enabled = false,
            m_Offset = 5,
            m_Camera = shadow.AddChild("Eye").Add(new Camera { Enabled = false, Order = -1 }),
            m_Projector = shadow.Add(
                new Projector { FieldOfView = 26, IgnoredLayers = LayerMask.Of((int)PhysX.Layers.Player) }
            ),
        };
        corner.Add(
            new Mechanic
            {
                _body = body.Transform,
                _limbs =
                [
                    AddLimb("Leg", new(-0.1f, 0.87f, 0), new(0.16f, 0.86f, 0.18f), 0x284E84),
                    AddLimb("Leg", new(0.1f, 0.87f, 0), new(0.16f, 0.86f, 0.18f), 0x284E84),
                    AddLimb("Arm", new(0.27f, 1.38f, 0), new(0.12f, 0.6f, 0.14f), 0x2F5E9E),
                    AddLimb("Arm", new(-0.27f, 1.38f, 0), new(0.12f, 0.6f, 0.14f), 0x2F5E9E),
                ],
                _shadow = renderer,
            }
        );
        shadow.Add(renderer);
        body.SetLayer(PhysX.Layers.Player, true);
        foreach (var part in body.GetAllInChildren<Renderer>(includeInactive: true))
        {
            part.CastsShadows = false;
        }

        // The box hangs half its height below an empty joint, so turning the joint swings the limb
        // from hip or shoulder.
        Transform AddLimb(string name, Vector3 joint, Vector3 size, uint color)
        {
            var limb = body.AddChild(name + "Joint");
            limb.Transform.LocalPosition = joint;
            limb.AddBox(name, new(0, -size.Y / 2, 0), size, color);
            var isArm = name == "Arm";
            limb.AddBox(
                "End",
                new(0, -size.Y, isArm ? 0 : 0.04f),
                size with { Y = 0.1f } * 1.05f,
                isArm ? Skin : 0x20242Cu
            );
            return limb.Transform;
        }
    }

    protected override void Start()
    {
        _shadow.TargetTransform = _body;
        _shadow.TargetRenderers = [.. _body.SceneObject.GetAllInChildren<Renderer>()];
        _shadow.Enabled = true;
        _body.SceneObject.Find("Torso")!.Add(new Sighting { _mechanic = this });
    }

    protected override void Update()
    {
        _walked += Speed * Clock.DeltaTime;
        var lap = _walked % (4 * Reach);
        var isReturning = lap > 2 * Reach;
        // The halves meet at x = 1.3, where lap is 2.6. A lap of 1 gives -0.3 on the way out, a
        // lap of 4 gives -0.1 on the way back.
        _body.LocalPosition = new((isReturning ? 3 * Reach - lap : lap - Reach), 0, 0);
        _body.LocalRotation = Quaternion.Euler(0, isReturning ? -90 : 90);
        foreach (var (i, limb) in _limbs.Index())
        {
            // Even and odd limbs swing against each other, up to 25 degrees, so each arm goes
            // along with the opposite leg.
            limb.LocalRotation = Quaternion.Euler(25 * MathF.Sin(_walked * Stride) * (i % 2 == 0 ? 1 : -1), 0);
        }

        _shadow.UpdateShadow();
    }

    /// <summary>While nobody sees the mechanic, its shadow is not drawn.</summary>
    private sealed class Sighting : OnWillRenderRedirector
    {
        internal Mechanic _mechanic = null!;

        /// <summary>
        /// The shadow's camera is left out, or its own drawing of the torso would ask for yet
        /// another shadow.
        /// </summary>
        protected override bool IsCurrentCameraValid() => CurrentCamera != _mechanic._shadow.m_Camera;

        protected override void FireEvent(Bounds inBounds) => _mechanic._shadow.RenderCamera();
    }
}
