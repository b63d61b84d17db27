using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Shows the mode's kill feed, if it has one.</summary>
public sealed class KillFeedBinder : MatchWidget
{
    [Serialized]
    internal KillFeedCollectionPresenter _killFeedCollectionPresenter = null!;

    protected override void OnLocated(MatchMode mode, Scope match) =>
        _killFeedCollectionPresenter.Bind(mode.SceneObject.Get<KillFeed>()?.KillEvents).AddTo(this);
}

public sealed class KillFeedCollectionPresenter : CollectionPresenter<KillFeed.KillFeedEntry, KillFeedPresenter>;
