/*
 * Offers the static Raise and Create methods that hand out an event of type T. Each overload ends
 * in one of two places, the three-argument Raise for whole peers or EntityRaising for one entity,
 * where the session checks the role before the factory creates the event. The event comes back
 * addressed but not yet sent, so the caller can still fill its properties. Create does the same as
 * Raise.
 */
namespace Legacy.Network;

/// <summary>An event for whole peers.</summary>
public abstract class GlobalEvent<T>(ObjectType type) : Event(type)
    where T : GlobalEvent<T>, new()
{
    /// <summary>
    /// One instance of T is made to learn its type, which is then kept. Statics of a generic class
    /// are separate for each T, so no two events share this.
    /// </summary>
    private protected static ObjectType OwnType => field ??= new T().Type;

    public static T Raise(To to, int? connection, Reliability reliability)
    {
        // Throws outside a session or for the wrong role, before anything is taken from the
        // factory.
        Session.Current.CheckRole(((IEventType)OwnType).RaisedBy);
        var raised = (T)Factory.Current.Create(OwnType.Key);
        (raised.Targets, raised.Connection, raised.Reliability) = ((byte)to, connection, reliability);
        return raised;
    }

    public static T Raise(To to) => Raise(to, null, Reliability.Ordered);

    public static T Raise(To to, Reliability reliability) => Raise(to, null, reliability);

    public static T Raise(int connection) => Raise(To.One, connection, Reliability.Ordered);

    public static T Raise(int connection, Reliability reliability) => Raise(To.One, connection, reliability);

    public static T Raise() => Raise(To.Everyone, null, Reliability.Ordered);

    public static T Raise(Reliability reliability) => Raise(To.Everyone, null, reliability);

    public static T Create(To to, int? connection, Reliability reliability) => Raise(to, connection, reliability);

    public static T Create(To to) => Raise(to);

    public static T Create(To to, Reliability reliability) => Raise(to, reliability);

    public static T Create(int connection) => Raise(connection);

    public static T Create(int connection, Reliability reliability) => Raise(connection, reliability);

    public static T Create() => Raise();

    public static T Create(Reliability reliability) => Raise(reliability);
}

/// <summary>An event for the listeners on one entity. It may get lost.</summary>
public abstract class EntityEvent<T>(ObjectType type) : Event(type)
    where T : EntityEvent<T>, new()
{
    private static ObjectType OwnType => field ??= new T().Type;

    public static T Raise(Entity? entity) => Raise(entity, ToEntity.Everyone);

    public static T Raise(Entity? entity, ToEntity to) =>
        (T)EntityRaising.Raise(OwnType, ((IEventType)OwnType).RaisedBy, entity, to);

    public static T Create(Entity? entity) => Raise(entity);

    public static T Create(Entity? entity, ToEntity to) => Raise(entity, to);
}

/// <summary>An event for whole peers, guarded as its type says, or for one entity, and then anybody's.</summary>
public abstract class CommonEvent<T>(ObjectType type) : GlobalEvent<T>(type)
    where T : CommonEvent<T>, new()
{
    public static T Raise(Entity? entity) => Raise(entity, ToEntity.Everyone);

    /// <summary>
    /// By.Anyone replaces RaisedBy, which guards the inherited overloads; Session makes the same
    /// exception when it reads such an event.
    /// </summary>
    public static T Raise(Entity? entity, ToEntity to) => (T)EntityRaising.Raise(OwnType, By.Anyone, entity, to);

    public static T Create(Entity? entity) => Raise(entity);

    public static T Create(Entity? entity, ToEntity to) => Raise(entity, to);
}

/// <summary>
/// Holds the entity path once for EntityEvent and CommonEvent. A null entity throws, as does a
/// detached one or a missing role, and the event is marked unreliable. Targets holds values of
/// ToEntity here but of To in GlobalEvent; when Session reads an event, it takes an odd number to
/// mean an entity.
/// </summary>
internal static class EntityRaising
{
    public static Event Raise(ObjectType type, By by, Entity? entity, ToEntity to)
    {
        ArgumentNullException.ThrowIfNull(entity);
        Session.Current.CheckRole(by, entity);
        var raised = (Event)Factory.Current.Create(type.Key);
        (raised.Targets, raised.TargetEntity, raised.Reliability) = ((byte)to, entity, Reliability.Unreliable);
        return raised;
    }
}
