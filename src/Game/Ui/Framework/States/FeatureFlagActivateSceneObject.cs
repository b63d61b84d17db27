using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows its object only if a feature is on for the player when it is injected.</summary>
public sealed class FeatureFlagActivateSceneObject : Component, IPostInject
{
    [Serialized]
    internal Feature _feature;

    [Inject]
    private FeatureFacade _featureFacade = null!;

    public void PostInject() => SceneObject.IsActive = _featureFacade.IsEnabled(_feature);
}
