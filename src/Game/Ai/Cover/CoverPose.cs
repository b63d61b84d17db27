namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>How steeply a target lies above or below a cover: within 15° of level, then up to 45°, 65° and 90°.</summary>
public enum UpDownAngle
{
    Center = 0,
    DownLow = 1,
    DownMid = 2,
    DownHigh = 3,
    UpLow = 4,
    UpMid = 5,
    UpHigh = 6,
    MaxValue = 7,
}

/// <summary>Where somebody at a cover can shoot in one pose.</summary>
[Serializable]
public sealed class CoverPose
{
    /// <summary>By <see cref="UpDownAngle"/>.</summary>
    public ListWrapper[] ShootRanges =
    [
        .. Enumerable.Range(0, (int)UpDownAngle.MaxValue).Select(_ => new ListWrapper()),
    ];

    [Serializable]
    public sealed class ListWrapper
    {
        public List<CoverDefs.RangeWithDistance> RangeList = [];
    }
}
