using Content.Baking;
using Content.Levels;
using Content.Sounds;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Simulation;

/// <summary>What lets a character shoot and be shot.</summary>
[Package("Match")]
internal static class Combat
{
    public static Entry<PenetrationMaterialLookup> Penetration { get; } =
        new(() =>
            new()
            {
                ReductionConfigs =
                {
                    [Surfaces.Materials[Surface.Glass].Value] = 0.1f,
                    [Surfaces.Materials[Surface.Wood].Value] = 0.5f,
                },
            }
        );

    /// <summary>For a body with a loadout. Hit points come first: dying overrides the wish to reload.</summary>
    public static void Arm(SceneObject body)
    {
        body.Add<HitPoints>();
        body.Add(new DamageReceiver { _killType = KillType.Normal });
        body.Add<DamageDealer>();
        body.Add<DamageDealerProxy>();
        body.Add<BuffReceiver>();
        body.Add<FirearmSimulator>();
        body.Add<DynamicRecoilSimulator>();
        HitboxRig.AddTo(body);
        body.Add<Spottable>();
        body.Add<Identifiable>();
        body.Add<PointDetectorTarget>();
        body.Add(new StunEffect { _tinnitusSoundFX = PropSounds.Ear.Value });
        body.Add(new AimAssistTarget { _aimAssistConfigAsset = AimHelp.Config.Value });
    }
}
