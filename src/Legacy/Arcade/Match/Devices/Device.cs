using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;

namespace Legacy.Arcade.Match;

/// <summary>
/// Something that a player has put down. It works on the server, until it is spent, destroyed or its owner gone; all
/// others see its state.
/// </summary>
internal abstract class Device : EntityListener, IBreakable
{
    private const float SecondsOfAnything = 90;
    private const float SecondsToSee = 0.3f;

    private Contestant? _owner;
    private float _endsAt;

    public ArcadeSide Side { get; set; }

    /// <summary>Until when, in the server's time, it does nothing.</summary>
    public float JammedUntil { get; set; }

    protected Contestant Owner => _owner!;
    protected Ability Ability { get; private set; } = null!;
    protected Combat Combat { get; private set; } = null!;
    protected Roster Roster => Combat.SceneObject.Require<Roster>();
    protected Vector3 Place => Transform.Position;

    protected virtual float Health => 60;

    protected float HealthLeft { get; private set; }

    /// <summary>On the server: starts its work.</summary>
    public void Begin(Contestant owner, Ability ability, Combat combat)
    {
        (_owner, Side, Ability, Combat) = (owner, owner.Side, ability, combat);
        (HealthLeft, _endsAt) = (Health, Clock.Time + (ability.Duration > 0 ? ability.Duration : SecondsOfAnything));
        Prepare();
    }

    /// <summary>On the server: mates cannot harm it.</summary>
    public void Hurt(Contestant source, float damage, Vector3 place)
    {
        if (_owner is not null && source.Side != Side && HealthLeft > 0)
        {
            HealthLeft -= damage;
            ShowHealth();
            if (HealthLeft <= 0)
            {
                source.Deeds.m_Shooting.DroneKilled++;
                Break();
            }
        }
    }

    protected virtual void Prepare() { }

    protected virtual void ShowHealth() { }

    protected virtual void Break() => Remove();

    /// <summary>Each frame, while nothing keeps it from working.</summary>
    protected abstract void Work();

    /// <summary>Does nothing more, and goes when all have seen why.</summary>
    protected void Expire() => (HealthLeft, _endsAt) = (0, Clock.Time + SecondsToSee);

    protected void Remove()
    {
        _owner = null;
        Session.Current.Destroy(Entity);
    }

    protected override void Update()
    {
        if (_owner is null)
        {
            return;
        }

        if (Clock.Time >= _endsAt || !Roster.All.Contains(_owner))
        {
            Remove();
        }
        else if (Clock.Time >= JammedUntil && HealthLeft > 0)
        {
            Work();
        }
    }

    /// <summary>Null if nobody of them stands within so many metres, and in sight.</summary>
    protected Contestant? Nearest(bool isEnemy, float range)
    {
        var (nearest, eye) = (default(Contestant), Place + new Vector3(0, 0.7f, 0));
        foreach (var one in Roster.All)
        {
            if (one.Side == Side == isEnemy || one.Standing is not { } avatar)
            {
                continue;
            }

            var distance = Vector3.Distance(avatar.Feet, Place);
            if (distance < range && Ballistics.IsInSight(eye, avatar.Feet + new Vector3(0, 1.2f, 0)))
            {
                (nearest, range) = (one, distance);
            }
        }

        return nearest;
    }
}
