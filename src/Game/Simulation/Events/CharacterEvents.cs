namespace RadazUvodarIderezi.Scripts.Match.Events;

public sealed class JumpEvent;

public sealed class ReviveEvent;

public readonly record struct SpotEvent;

public readonly record struct ClassAbilityCastEvent;

public readonly record struct ThrowableAbilityCastEvent;

public readonly record struct SecureObjectiveLootEvent(int CashAmountInThousands);

/// <summary>The match's outcome for the character's team.</summary>
public readonly record struct CompleteMatchEvent(
    bool Success,
    bool Stealth,
    bool NoInnocentCasualties = false,
    bool WithFriend = false
);

/// <summary>A door has been opened. The door publishes it, whoever opened it.</summary>
public sealed class DoorOpenedEvent;
