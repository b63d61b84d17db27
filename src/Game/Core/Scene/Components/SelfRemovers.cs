using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>An aid to authoring; it is gone by the end of the frame in which it wakes.</summary>
public sealed class EditModeOnly : Component
{
    protected override void Awake() => SceneObject.Destroy();
}

public sealed class DestroySceneObjectOnStart : Component
{
    protected override void Start() => SceneObject.DestroyImmediate();
}

/// <summary>For what only a player would notice.</summary>
public sealed class DestroySceneObjectOnDedicatedServer : Component
{
    [Inject]
    private MatchInput _matchInput = null!;

    protected override void Start()
    {
        if (!_matchInput.GameMode.IsClientMode())
        {
            SceneObject.DestroyImmediate();
        }
    }
}
