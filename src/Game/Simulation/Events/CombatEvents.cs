namespace RadazUvodarIderezi.Scripts.Match.Events;

public readonly record struct KillEvent(bool HeadShot);

public readonly record struct CivilianKillEvent;

public readonly record struct DownEvent;

public sealed class DeathEvent;

/// <summary>The damage that a character has dealt within up to a second.</summary>
public readonly record struct DealDamageEvent(int Damage);

/// <summary>The bullets that a character has fired within up to a second.</summary>
public readonly record struct ShotsFiredEvent(int ShotsFired);

/// <inheritdoc cref="ShotsFiredEvent"/>
public readonly record struct ShotsHitEvent(int ShotsHit);
