using Engine.Content;
using Engine.Scenes;
using Legacy.Effects;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Gallery.Arcade;

/// <summary>Takes colour and light from the game's own picture as long as a profile says so.</summary>
internal sealed class FallenPicture : Component, IPostProcessing
{
    private float _saturation;

    public DataAsset? Profile { get; set; }

    protected override void OnEnable()
    {
        if (Profile is Look look && SceneObject.Get<PostProcess>() is { } picture)
        {
            (_saturation, picture.saturation) = (picture.saturation, look.Saturation);
        }
    }

    protected override void OnDisable()
    {
        if (Profile is null && SceneObject.Get<PostProcess>() is { } picture && _saturation > 0)
        {
            picture.saturation = _saturation;
        }
    }

    internal sealed class Look : DataAsset
    {
        public float Saturation { get; init; }
    }
}
