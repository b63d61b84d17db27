using Engine.Scenes;
using Legacy.Network;

namespace Legacy.Online;

/// <summary>Ties a scene object to what stands for it in the session.</summary>
public sealed class LegacyNetEntityPointer : Component
{
    public Entity? LegacyNetEntity { get; set; }

    protected override void OnDestroy()
    {
        if (LegacyNetEntity is { IsAttached: true } entity)
        {
            Session.Current.Lose(entity);
        }
    }
}
