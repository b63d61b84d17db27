using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Switches its object on or off by whether the match is the tutorial, once that is known.</summary>
public sealed class TutorialActivateSceneObject : Component
{
    [Serialized]
    internal bool _tutorialState;

    [Serialized]
    internal bool _notTutorialState;

    [Inject]
    private void Inject(Locator<MatchInstanceData> locator) => Follow(locator).Forget();

    private async Task Follow(Locator<MatchInstanceData> locator)
    {
        var match = await locator.ToTask(DestroyToken);
        SceneObject.IsActive = match.Difficulty == Difficulty.Tutorial ? _tutorialState : _notTutorialState;
    }
}
