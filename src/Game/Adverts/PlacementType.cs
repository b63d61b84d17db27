namespace RadazUvodarIderezi.Scripts.Adverts;

/// <summary>What a video is watched for.</summary>
public enum PlacementType
{
    /// <summary>Ends the drill of a safe.</summary>
    SafeTimer = 0,
    FreeCash = 1,
    NotSet = 2,
    Fake = 3,
}
