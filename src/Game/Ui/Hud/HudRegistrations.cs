/*
 * Registers the HUD's template under the given parent, and with it a locator for each interface
 * through which a part of the HUD is reached; a part puts itself there when it is injected, as
 * ItemAlerts does in Announce.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

public static class HudRegistrations
{
    /// <summary>The HUD sets its parts in these locators, so that the simulation runs as well without it.</summary>
    public static void RegisterHud(this ScopeBuilder builder, HUDCharacterPresenter template, Transform parent)
    {
        builder.RegisterSmartInjectedTemplate(template, parent);
        // Locators are asked for by their type, so a new kind of alert or banner needs a line of
        // its own.
        builder.Register<Locator<HUDElementHolder>>();
        builder.Register<Locator<IPlayerAlerts>>();
        builder.Register<Locator<ICasualtyAlerts>>();
        builder.Register<Locator<IItemAlerts>>();
        builder.Register<Locator<IObjectiveBanner>>();
        builder.Register<Locator<IAlarmBanner>>();
        builder.Register<Locator<IHeatBanner>>();
    }
}
