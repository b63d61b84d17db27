/*
 * Builds the interaction prompt in its arrangeable element, lifts that over the markers, and hands
 * the character presenter the prompt's view and the buttons presenter found on the same object.
 */
using Content.Heist;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>The prompt below the reticle.</summary>
internal static class HudInteraction
{
    public static void AddTo(HudFrame hud)
    {
        var element = hud.Element(hud.Screen, nameof(HUDLayout.InteractionButtonsPanel));
        HudFrame.PutOverMarkers(element);
        var view = hud.Presenter._interactionView = InteractionPrompt.Add(element);
        hud.Presenter._interactionButtonsPresenter = view.SceneObject.Require<InteractionButtonsPresenter>();
    }
}
