using Engine.Net;
using RadazUvodarIderezi.Scripts.Match.Events;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class KillEventTracker : CharacterEventTracker<KillEvent>;

public sealed class CivilianKillEventTracker : CharacterEventTracker<CivilianKillEvent>;

public sealed class DownEventTracker : CharacterEventTracker<DownEvent>;

public sealed class DeathEventTracker : CharacterEventTracker<DeathEvent>;

public sealed class JumpEventTracker : CharacterEventTracker<JumpEvent>;

public sealed class ReviveEventTracker : CharacterEventTracker<ReviveEvent>;

public sealed class SpotEventTracker : CharacterEventTracker<SpotEvent>;

public sealed class ClassAbilityCastEventTracker : CharacterEventTracker<ClassAbilityCastEvent>;

public sealed class ThrowableAbilityCastEventTracker : CharacterEventTracker<ThrowableAbilityCastEvent>;

/// <summary>Counts the seconds in which he fired, not his bullets.</summary>
public sealed class ShotsFiredEventTracker : CharacterEventTracker<ShotsFiredEvent>;

/// <summary>Counts the seconds in which he hit, not his bullets.</summary>
public sealed class ShotsHitEventTracker : CharacterEventTracker<ShotsHitEvent>;

public sealed class HeadshotKillEventTracker : CharacterEventTracker<KillEvent>
{
    protected override int Count(KillEvent kill) => kill.HeadShot ? 1 : 0;
}

public sealed class DealDamageEventTracker : CharacterEventTracker<DealDamageEvent>
{
    protected override int Count(DealDamageEvent dealt) => dealt.Damage;
}

public sealed class SecureObjectiveLootEventTracker : CharacterEventTracker<SecureObjectiveLootEvent>
{
    protected override int Count(SecureObjectiveLootEvent loot) => loot.CashAmountInThousands;
}

/// <summary>Counts the matches that a character has played to their end, won or lost.</summary>
public class CompleteMatchEventTracker : CharacterEventTracker<CompleteMatchEvent>
{
    public override IObservable<int> GetEventCountStream(NetworkId characterId)
    {
        // Its event comes when all other counting has stopped.
        SceneObject.Get<EventTrackerBehaviour>()?.TrackEventsAfterMatchEndConditionsMet = true;
        return base.GetEventCountStream(characterId);
    }
}

public sealed class WinMatchEventTracker : CompleteMatchEventTracker
{
    protected override int Count(CompleteMatchEvent match) => match.Success ? 1 : 0;
}
