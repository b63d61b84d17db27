/*
 * Registers the services of the gear screens in an injection scope. RegisterGear adds stats, pips
 * and validation, and RegisterGearScreens adds the asset factories and the two services that push
 * changes. Both methods only fill the builder; the push services are created from a callback when
 * the scope is built.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public static class LoadoutRegistrations
{
    /// <summary>What the gear screens read, from the first loading on.</summary>
    public static void RegisterGear(this ScopeBuilder builder)
    {
        builder.Register<NotificationPipsFacade>();
        builder.Register<FirearmSimplifiedStatsFactory>();
        builder.Register<BodyArmourSimplifiedStatsFactory>();
        builder.Register<AbilitySimplifiedStatsFactory>();
        builder.Register<AttachmentSimplifiedStatsFactory>();
        builder.Register<LoadoutValidator>();
    }

    /// <summary>Loads what the gear screens show, and keeps and shares what the player changes there.</summary>
    public static void RegisterGearScreens(this ScopeBuilder builder)
    {
        builder.Register<CharacterLoadoutAssetsFactory>();
        builder.Register<FirearmLoadoutAssetsFactory>();
        builder.Register<MaskLoadoutAssetsFactory>();
        builder.Register<SuitLoadoutAssetsFactory>();
        builder.Register<GlovesLoadoutAssetsFactory>();
        builder.Register<BagLoadoutAssetsFactory>();
        builder.Register<PushLoadoutPresetChanges>();
        builder.Register<PushProfileDataChanges>();
        // Resolving the two services here creates them with the scope, without waiting for a class
        // that injects them. Another service that only listens and pushes would need both a
        // registration and a line in this callback.
        builder.RegisterBuildCallback(scope =>
        {
            scope.Resolve<PushLoadoutPresetChanges>();
            scope.Resolve<PushProfileDataChanges>();
        });
    }
}
