using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Switches an object on once the match turns out to be of certain kinds. It never switches it off.</summary>
public sealed class EnableSceneObjectInMatchMode : Component
{
    [Serialized]
    internal MatchModeCategory[] _matchModesToEnableSceneObject = [];

    [Serialized]
    internal SceneObject _sceneObjectToEnable = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    protected override void Start() => EnableAsync().Forget();

    private async Task EnableAsync()
    {
        var matchMode = await _matchModeLocator.ToTask();
        if (_sceneObjectToEnable.IsAlive() && _matchModesToEnableSceneObject.Contains(matchMode.MatchModeCategory))
        {
            _sceneObjectToEnable.IsActive = true;
        }
    }
}
