using Engine.Content;

namespace Legacy.Effects;

/// <summary>An effect on the whole picture that goes by a profile. It is a component of the camera.</summary>
public interface IPostProcessing
{
    DataAsset? Profile { get; set; }
    bool Enabled { get; set; }
}
