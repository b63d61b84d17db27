/*
 * Makes a neon tube fail now and then and dims the light probes of its room along with it. The on
 * and off hooks of the strobe base class both end in Light, which switches the tube and rewrites
 * the probes. It does so through the LightProbeManipulator that Awake adds and that Light finds by
 * its static Instance. The first values of the probes are kept in _full, and each change starts
 * from them.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Lighting;

namespace Legacy.Arcade;

/// <summary>A tube with a loose contact. While it is dark, whoever is in its room is lit less, too.</summary>
public sealed class FuseBox : LightVaneEffectStrobe
{
    private const float Dimmed = 0.55f;

    [Serialized]
    internal Renderer _tube = null!;

    /// <summary>What the probes of the room had at first.</summary>
    private readonly Dictionary<int, LightProbe> _full = [];

    [Corner(x: 20.9f, z: 17, yaw: 90)]
    public static void LooseContact(SceneObject corner)
    {
        corner.AddBox("FuseBox", new(0, 1.5f, 0.2f), new(0.5f, 0.7f, 0.16f), 0x5A626A);
        corner.AddBox("FuseLever", new(0, 1.45f, 0.08f), new(0.08f, 0.24f, 0.08f), 0xE03028);
        corner.AddBox("TubeHolder", new(0, 2.4f, 0.22f), new(1.7f, 0.12f, 0.1f), 0x30343A);
        var glow = corner.AddChild("TubeGlow");
        glow.Transform.LocalPosition = new(0, 2.2f, -0.1f);
        glow.Add(new Light { Color = Engine.Mathematics.Color.Hex(0xFF50C0), Range = 4 });
        glow.Add(
            new FlickeringLight
            {
                m_MinFlickerSpeed = 0.05f,
                m_MaxFlickerSpeed = 0.3f,
                m_MaxLightIntensity = 3,
            }
        );
        corner.Add(
            new FuseBox
            {
                m_OnTime = 0.7f,
                m_OffTime = 0.25f,
                m_OffRandomRange = 0.2f,
                _tube = corner.AddBox("Tube", new(0, 2.4f, 0.14f), new(1.6f, 0.06f, 0.06f), 0xFF50C0, glow: 8),
            }
        );
    }

    protected override void Awake() => SceneObject.Add<LightProbeManipulator>();

    protected override void DoOnAction() => Light(1, isOn: true);

    protected override void DoOffAction() => Light(Dimmed, isOn: false);

    private void Light(float share, bool isOn)
    {
        _tube.Enabled = isOn;
        // The tube has been switched by now, so without a level or probes it still blinks and just
        // the room's light stays the same.
        if (Application.Rendering.Level is not { } level || LightProbeManipulator.Instance is not { Count: > 0 } probes)
        {
            return;
        }

        var room = level.NearestRoom(Transform.Position);
        // The manipulator numbers the probes of all rooms in one row, so those of earlier rooms
        // are skipped. With rooms of 8, 12 and 6 probes, room 2 has the indices 20 to 25.
        var first = level.Rooms.Take(room).Sum(before => before.Probes.Probes.Length);
        for (var i = first; i < first + level.Rooms[room].Probes.Probes.Length; i++)
        {
            // TryAdd keeps the first reading and ignores later ones. Scaling the current value
            // instead would darken the room with each failure: 0.55, then 0.30, and so on.
            _full.TryAdd(i, probes.GetProbeCoefficients(i));
            var light = new LightProbe();
            LightProbeManipulator.AddCoefficients(share, _full[i], ref light);
            probes.SetProbeCoefficients(i, light);
        }
    }
}
