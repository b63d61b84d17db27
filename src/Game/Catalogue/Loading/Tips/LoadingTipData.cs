using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class LoadingTipData
{
    [Serialized]
    internal LoadingTip[] _tips = [];

    [Serialized]
    internal LoadingTip[] _contestTips = [];

    public IReadOnlyList<LoadingTip> AllLoadingTips => _tips;

    /// <summary>In place of the others on the way into a contest.</summary>
    public IReadOnlyList<LoadingTip> ContestTips => _contestTips;

    /// <summary>A text's key, the seconds that it stays, and whether it is also for the very first run.</summary>
    [Serializable]
    public readonly record struct LoadingTip(string? Key, int TimeToDisplay, bool IncludeInFTUE);
}

public sealed class LoadingTipDataAsset : DataAsset, IHaveShortId
{
    [Serialized]
    public LoadingTipData LoadingTipData = new();

    public ShortId ShortId => Name;
}
