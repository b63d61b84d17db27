using Content.Lighting;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>The blackout: the whole house goes dark but for the showcases, which have batteries.</summary>
internal static class CornerholdMoment
{
    /// <summary>Nothing within so many metres of a case goes out.</summary>
    private const float NearCase = 0.75f;

    private static readonly Bounds House = new(new(0.2f, -3.7f, 0.2f), new(35.9f, 9.6f, 27.8f));

    private static readonly Bounds[] Cases =
    [
        .. Cornerhold
            .Plan.Rooms.SelectMany(room => room.Solids)
            .Where(solid => solid.Kind == "showcase")
            .Select(solid => solid.Bounds.Expanded(NearCase)),
    ];

    public static void Stage(LevelWiring wiring, SceneObject before)
    {
        var after = Cornerhold.Draw().BakeLight(Relight);
        after.Name = "Blackout";
        var clack = wiring.Root.AddChild("Clack");
        clack.Transform.LocalPosition = new(7.4f, -2.2f, 15.6f);
        var sound = clack.AddEmitter(Emitters.Far);
        (sound.Clip, sound.PlayOnAwake) = (MachineSounds.Alarm.Clip("AlarmButton"), true);
        clack.IsActive = false;
        wiring.ChangeLight(
            CornerholdStory.PowerCut,
            before,
            after,
            seconds: 0.15f,
            new SwitchInTurnOnNetworkValueChanged.Step { Shown = clack }
        );
    }

    public static void Relight(LightingPlan plan)
    {
        plan.PutOut(IsOut, rest: 0.05f);

        // The eye gets used to the dark, and the cases are all that there is to see by.
        for (var i = 0; i < plan.Lamps.Count; i++)
            if (House.Contains(plan.Lamps[i].Position) && !IsOut(plan.Lamps[i].Position))
                plan.Lamps[i] = plan.Lamps[i] with { Intensity = plan.Lamps[i].Intensity * 4, Range = 6 };
    }

    private static bool IsOut(Vector3 at) => House.Contains(at) && !Array.Exists(Cases, each => each.Contains(at));
}
