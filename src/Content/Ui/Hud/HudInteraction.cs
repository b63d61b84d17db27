using Content.Heist;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

/// <summary>The prompt below the reticle.</summary>
internal static class HudInteraction
{
    public static void AddTo(HudFrame hud)
    {
        var view = hud.Presenter._interactionView = InteractionPrompt.Add(hud.Screen);
        hud.Presenter._interactionButtonsPresenter = view.SceneObject.Require<InteractionButtonsPresenter>();
    }
}
