using Engine.Content;
using Legacy.Online;

namespace Legacy.Effects;

/// <summary>Has the picture's effect run while there is a profile for it. A server has no use for it.</summary>
public sealed class PostprocessingGameplayEffects : ComponentSingleton<PostprocessingGameplayEffects>
{
    private IPostProcessing? m_PostFxBehaviour;

    public void SetProfile(DataAsset? profile)
    {
        m_PostFxBehaviour?.Profile = profile;
        m_PostFxBehaviour?.Enabled = profile is not null;
    }

    protected override void Awake()
    {
        base.Awake();
        if (NetworkingUtilities.IsServer())
        {
            SceneObject.Destroy();
        }
        else
        {
            m_PostFxBehaviour = SceneObject.Get<IPostProcessing>();
        }
    }
}
