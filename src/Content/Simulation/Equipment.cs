using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Simulation;

/// <summary>What lets an armed body use its abilities.</summary>
internal static class Equipment
{
    public static void AddTo(SceneObject body)
    {
        body.Add<PointDetector>();
        body.Add<AutoFire>();
        body.Add<Identifier>();
        body.Add(new ClassAbilityCaster { Level = 0 });
        AddThrowable(body);
    }

    /// <summary>For those who have nothing else up their sleeves.</summary>
    public static void AddThrowable(SceneObject body)
    {
        body.Add<AimSensor>();
        body.Add<ThrowableAbilityCaster>();
    }
}
