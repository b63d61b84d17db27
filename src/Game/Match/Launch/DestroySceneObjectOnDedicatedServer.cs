using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Removes from a dedicated server what only a player would notice.</summary>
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
