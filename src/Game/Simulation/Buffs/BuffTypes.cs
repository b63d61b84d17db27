namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public enum BuffReceiverType
{
    Character = 0,
    Deployable = 1,
    SecurityDevice = 2,
}

/// <summary>What a buff does, as far as its components tell.</summary>
public enum BuffType
{
    HealthChange = 0,
    AmmoChange = 1,
    ArmorChange = 2,
    StatChange = 3,
    Stun = 4,
    Blind = 5,
}

/// <summary>Which of those who have to do with a buff is meant.</summary>
public enum BuffTargetingType
{
    SourceOwner = 0,
    TargetBuffReceiver = 1,
    TriggeringBuffReceiver = 2,
}

public enum BuffValueChangeType
{
    Set = 0,
    Increase = 1,
    Decrease = 2,
}

public enum BuffValueComparisonType
{
    Equal = 0,
    GreaterThan = 1,
    LessThan = 2,
    EqualOrGreaterThan = 3,
    EqualOrLessThan = 4,
}

/// <summary>What an amount is multiplied by.</summary>
public enum BuffValueScalingType
{
    Flat = 0,
    PerStack = 1,
    PerHighestStackCount = 2,
    PerTriggerValue = 3,
    PerTriggerValueInverted = 4,
}

/// <summary>When a component of a buff acts.</summary>
public enum BuffActivationTimingType
{
    OnApplied = 0,
    OnAppliedAndRefreshed = 1,
    OnRemoved = 2,
    PerTrigger = 3,
    PerInterval = 4,
}

public enum InternalBuffEventType
{
    DamageDealt = 0,
    DamageReceived = 1,
    DamageBlocked = 2,
    StackCountChanged = 3,
}
