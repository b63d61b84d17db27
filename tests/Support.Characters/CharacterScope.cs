using Content.Simulation;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;

namespace Support;

/// <summary>As much of a match's scope as characters need, with a new desktop player's settings.</summary>
public static class CharacterScope
{
    /// <param name="buffs">Templates of buffs that characters can get.</param>
    public static Scope Build(NetworkRunner runner, params IReadOnlyList<Buff> buffs)
    {
        var scope = Scope.Build(
            "Characters",
            builder =>
            {
                builder.RegisterInstance(runner);
                builder.RegisterInstance(SafeLog.GetSafeLogger());
                builder.RegisterInstance(DesktopSettings());
                builder.RegisterInstance(new ControllerMapModel());
                builder.Register<ObjectPoolRoot>();
                builder.Register<NetworkObjectPool>();
                builder.Register<SimulationModel>();
                builder.Register<NetSessionCallbackDispatcher>();
                builder.Register<DeterministicRandomCache>();
                builder.Register<Locator<ICasualtyAlerts>>();
                builder.RegisterInstance(Combat.Penetration.Value);
                builder.RegisterInstance(new NetworkDamageIdLookup(["Grenade"]));
                var lookup = LookupOf(buffs);
                builder.RegisterInstance(lookup);
                builder.RegisterInstance(new AssetCache<Buff>(lookup, null!));
                builder.RegisterCharacterControl();
                builder.RegisterAi();
            }
        );
        runner.AddCallbacks(scope.Resolve<NetSessionCallbackDispatcher>());
        return scope.AddTo(runner);
    }

    /// <summary>Starts a single player's session, which spawns these templates from the scope's pool.</summary>
    public static Task StartAloneAsync(this NetworkRunner runner, Scope scope, params Component[] templates) =>
        runner.StartAsync(
            new SessionArgs
            {
                Mode = GameMode.Single,
                ObjectProvider = scope.Resolve<NetworkObjectPool>(),
                Config = new NetworkConfig
                {
                    Templates =
                    [
                        .. templates.Select(one => ResidentTemplate.Of(one.SceneObject.Require<NetworkObject>())),
                    ],
                },
            }
        );

    private static AssetLookup LookupOf(IReadOnlyList<Buff> buffs)
    {
        var lookup = new AssetLookup
        {
            _entries =
            [
                .. buffs.Select(
                    (buff, index) =>
                        new AssetLookup.Entry(
                            buff.ShortId,
                            typeof(Buff).FullName!,
                            new(index + 1),
                            new($"{index + 1:D32}")
                        )
                ),
            ],
        };
        lookup.Initialize();
        return lookup;
    }

    private static SettingsModel DesktopSettings()
    {
        var settings = new SettingsModel();
        settings.FloatControlSettings.AimSensitivityNew.Value.Value = 1;
        settings.FloatControlSettings.AimDownSightsSensitivity.Value.Value = 0.7f;
        settings.ShootModeSettings.AimOptions.Value.Value = (int)SightOptions.Hold;
        settings.ControlSettings.SprintReloadCancel.Value.Value = true;
        return settings;
    }
}
