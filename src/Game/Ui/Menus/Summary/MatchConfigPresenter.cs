/*
 * Sets two texts from the localisation keys of a match config. Nothing is left running, so there
 * is nothing to dispose.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the names of a match and of its map.</summary>
public sealed class MatchConfigPresenter : ComponentPresenter<MatchConfig>
{
    [Serialized]
    internal LocaliseText _titleText = null!;

    [Serialized]
    internal LocaliseText _mapName = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchConfig model)
    {
        _titleText.SetLocalisationKey(model.MatchName);
        _mapName.SetLocalisationKey(model.MapName);
        return [];
    }
}
