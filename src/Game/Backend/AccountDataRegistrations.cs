using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public static class AccountDataRegistrations
{
    /// <summary>What the services keep of a player, read by their clock: profile, statistics and inventory.</summary>
    public static void RegisterAccountData(this ScopeBuilder builder)
    {
        builder.Register<PlayFabTimeFacade>().AsSelfAndInterfaces();
        builder.Register<PlayFabProfileFacade>();
        builder.Register<LocalPlayerProfileFacade>();
        builder.Register<PlayFabStatisticsFacade>();
        builder.Register<PlayFabInventoryFacade>();
    }

    /// <summary>The player's saves; he is told at once if one is damaged.</summary>
    public static void RegisterSaves(this ScopeBuilder builder)
    {
        builder.Register<PlayFabEntityObjectsFacade>().AsSelfAndInterfaces();
        builder.Register<DamagedSavesNotice>();
        builder.RegisterBuildCallback(scope => scope.Resolve<DamagedSavesNotice>());
    }
}
