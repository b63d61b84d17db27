using Content.App;
using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

/// <summary>What a new player can do in the menus and has not done yet, each as the way there.</summary>
internal static class FirstSteps
{
    public static void AddTo(SceneObject place)
    {
        var steps = place.Column(10).Named("FirstSteps").Pinned(Anchor.TopLeft);
        Step<FirstStep>(steps, TutorialMilestones.SeeContracts, "STEP_SEE_CONTRACTS", Icons.Pin, "MapMission")
            .Add<UIButtonTutorialMilestoneCompleter>();
        Step<UpgradeStep>(steps, TutorialMilestones.UpgradeRifle, "STEP_UPGRADE", Icons.Upgrade, "Loadout");
        Step<OpenSafeStep>(steps, TutorialMilestones.OpenSafe, "STEP_OPEN_SAFE", Icons.Safe, "SafeInfo");
    }

    /// <summary>Whoever finds that button by himself needs no hint.</summary>
    public static void Taking(this SmartButton button, Entry<TutorialMilestoneAsset> milestone)
    {
        button.SceneObject.Add(new TutorialMilestoneListener { _milestone = milestone.Value });
        button.SceneObject.Add<UIButtonTutorialMilestoneCompleter>();
    }

    private static SceneObject Step<TStep>(
        SceneObject steps,
        Entry<TutorialMilestoneAsset> milestone,
        LocalisationKey key,
        Sprite icon,
        string node
    )
        where TStep : FirstStep, new()
    {
        var link = steps.Link(key, icon).LeadingTo(node).OverScene();

        // Keys have the tabs for it, and are on their way up to the bar.
        link.Button.IsFocusable = false;
        var step = link.SceneObject.Padded(new Insets(16, 2, 20, 2));
        step.Require<Image>().Color = Color.White;
        step.Add(new TStep { _activeState = true });
        step.Add(new TutorialMilestoneListener { _milestone = milestone.Value });
        return step;
    }
}
