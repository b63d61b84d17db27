using Content.Sounds;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Simulation;

/// <summary>What lets an armed body use its abilities, bear buffs, be marked and be blinded.</summary>
internal static class Equipment
{
    public static void AddTo(SceneObject body)
    {
        body.Add<BuffReceiver>();
        body.Add<AimSensor>();
        body.Add<PointDetector>();
        body.Add<AutoFire>();
        body.Add<Identifier>();
        body.Add(new StunEffect { _tinnitusSoundFX = PropSounds.Ear.Value });
        body.Add(new ClassAbilityCaster { Level = 0 });
        body.Add<ThrowableAbilityCaster>();
    }
}
