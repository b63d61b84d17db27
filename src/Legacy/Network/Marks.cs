namespace Legacy.Network;

// The generator reads the arguments in the source; nobody asks the attributes.
#pragma warning disable CS9113

/// <summary>Who may raise an event.</summary>
public enum By
{
    Anyone,
    Server,
    Client,
    Owner,
    Controller,
}

/// <summary>Whom an event is raised for: whole peers, the listeners on one entity, or either.</summary>
public enum Scope
{
    Global,
    Entity,
    Both,
}

/// <summary>Which peers get a property: whoever steers the entity, and all others.</summary>
[Flags]
public enum Peers : uint
{
    Controller = 0x80000000,
    Proxies = 0x40000000,
    All = Controller | Proxies,
}

[AttributeUsage(AttributeTargets.Class)]
public sealed class EventAttribute(int id, By by = By.Anyone, Scope scope = Scope.Global) : Attribute;

[AttributeUsage(AttributeTargets.Interface)]
public sealed class StateAttribute(int id) : Attribute;

/// <summary>An entity with this state is born with a packed pose.</summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class BornPackedAttribute : Attribute;

[AttributeUsage(AttributeTargets.Class)]
public sealed class CommandAttribute(int id) : Attribute;

/// <summary>A type that is only ever a part of others.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class RecordAttribute(int id) : Attribute;

/// <summary>What a setter clamps to. A float travels in so many steps to a unit, in as few bits as that takes.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RangeAttribute(float low, float high, float steps = 1) : Attribute
{
    /// <summary>A hair below 1000, so that 1 arrives as 0.999.</summary>
    public const float Thousandths = 999.9999f;
}

/// <summary>1 to 100; the highest is sent first.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class PriorityAttribute(int priority) : Attribute;

[AttributeUsage(AttributeTargets.Property)]
public sealed class ToAttribute(Peers peers) : Attribute;

/// <summary>Blended between two received values, unless they are further apart than this.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SnapAttribute(int distance) : Attribute;

[AttributeUsage(AttributeTargets.Property)]
public sealed class AngleAttribute : Attribute;

[AttributeUsage(AttributeTargets.Property)]
public sealed class AsciiAttribute : Attribute;

/// <summary>Its y stays at home and arrives as 0.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class FlatAttribute : Attribute;

/// <summary>Never shown in the text form.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SecretAttribute : Attribute;

/// <summary>Says who raised the event: the server drops a client's event that names an entity or a player not its own.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SenderAttribute : Attribute;

[AttributeUsage(AttributeTargets.Property)]
public sealed class LengthAttribute(int length) : Attribute;
