/*
 * Registers GlobalModel together with the six models that its constructor takes, so that a scope
 * can build the root from them.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

public static class GlobalModelRegistrations
{
    /// <summary>The root of the client's state, with the models that it is made of.</summary>
    public static void RegisterGlobalModel(this ScopeBuilder builder)
    {
        // Its constructor also asks for a LazyResolver, which is not registered here and has to be
        // available to the scope otherwise.
        builder.Register<GlobalModel>();
        builder.Register<LoadoutPresetsModel>();
        builder.Register<SettingsModel>();
        builder.Register<ControllerMapModel>();
        builder.Register<ViewedItemsState>();
        builder.Register<PlayerCurrencyModel>();
        builder.Register<TutorialMilestoneState>();
    }
}
