namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The tags of what is not plain ground, which is 0. An agent's paths take only those that he can cross.</summary>
public enum NodeLinkTags
{
    JumpLink = 2,
    DoorLink = 3,

    /// <summary>For the police alone.</summary>
    AnimationLinkSwatOnly = 4,
    AnimationLink = 5,

    /// <summary>Shut for everybody.</summary>
    Disabled = 6,

    /// <summary>Nobody plans a way over it: players take it by hand.</summary>
    ByHand = 7,
}
