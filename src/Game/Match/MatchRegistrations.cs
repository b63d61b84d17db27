/*
 * Registers the services around a match with a scope builder, in three groups that a scope can
 * take separately: asking for a match, launching and settling it, and controlling characters. The
 * groups are extension methods that add registrations and create nothing themselves. Services that
 * take each other in their constructors have to be resolvable from the same scope, so a new
 * dependency may need its registration here too.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Match;

public static class MatchRegistrations
{
    /// <summary>What the menus need to ask for a match.</summary>
    public static void RegisterMatchInputs(this ScopeBuilder builder)
    {
        builder.Register<MatchInputFactory>();
        builder.Register<QuickMatch>();
        // OngoingMatch takes QuickMatch and OpenContract, and OpenContract takes OwedPay, so none
        // of these can be dropped alone.
        builder.Register<OngoingMatch>();
        builder.Register<OwedPay>();
        builder.Register<OpenContract>();
    }

    /// <summary>What launches a match, and settles it in the end.</summary>
    public static void RegisterMatchSystems(this ScopeBuilder builder)
    {
        builder.Register<MatchSession>();
        builder.Register<HostPatience>();
        builder.Register<LevelNavMeshBuilder>();
        builder.Register<MatchContract>();
        builder.Register<MissingPlayers>();
        builder.Register<NpcLoadoutPrewarmer>();
        // Registered under its interfaces for the network runner's side, and as itself for those
        // who await Loaded, which INetworkSceneManager's users would not see.
        builder.Register<NetworkSceneManager>().AsSelfAndInterfaces();
        // NetworkSceneManager fills this one once the level is in, and NpcLoadoutPrewarmer waits
        // for it; both must get the same locator.
        builder.Register<Locator<MatchConfig>>();
        builder.Register<Locator<LocalPlayerComponents>>();
        builder.Register<Locator<TheftLamps>>();
        builder.Register<Locator<MatchAuthenticator>>();
        builder.Register<Locator<MatchInstanceData>>();
        builder.Register<HeistPayoutCalculator>();
        builder.Register<GrantMatchRewards>();
        builder.Register<MatchSummariser>();
    }

    /// <summary>What any character needs to be steered and watched, also on a stage without a match.</summary>
    public static void RegisterCharacterControl(this ScopeBuilder builder)
    {
        // EnableSceneObjectInMatchMode has this injected and waits for the mode to be set.
        builder.Register<Locator<MatchMode>>();
        builder.Register<Locator<IMatchRules>>();
        builder.Register<Locator<IPlayerHud>>();
        builder.Register<SpectationManager>();
        builder.Register<FreezeInput>();
        builder.Register<AimAssistSystem>();
        builder.RegisterOnNewObject<GyroControl>(nameof(GyroControl));
    }
}
