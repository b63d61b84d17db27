/*
 * Checks, sends, receives and delivers events. A raised one comes in through Send, a received one
 * through TakeEvent, which reads and checks it first; both then go to Route. There the server
 * passes it to the guests it is for, a client sends its own to the server, Hand gives it to the
 * local listeners, and the event goes back to its type. CheckRole and Read share FaultOf, so the
 * roles asked for at raising are asked for again on arrival.
 */
using Engine;
using Engine.Net;
using Engine.Scenes;

namespace Legacy.Network;

public sealed partial class Session
{
    /// <summary>
    /// Room for type ids from 0 to 127; commands are written with the same width.
    /// </summary>
    private const int TypeBits = 7;
    /// <summary>
    /// Room for 0 to 15, shared by the values of To and ToEntity.
    /// </summary>
    private const int TargetBits = 4;

    /// <summary>On the server: which of a client's events reach other clients, too. The rest are for the server alone.</summary>
    public Func<Event, bool> PassesOn { get; set; } = static _ => true;

    /// <summary>Throws if this peer may not raise what only <paramref name="by"/> may.</summary>
    internal void CheckRole(By by, Entity? entity = null)
    {
        var fault = IsRunning ? FaultOf(by, Peer, entity) : "There is no session in which to raise this event";
        if (fault is not null)
        {
            throw new InvalidOperationException(fault);
        }
    }

    internal void Send(Event raised)
    {
        raised.Raiser = Peer;
        Route(raised);
    }

    /// <summary>
    /// Null means allowed. By.Owner is met by the server alone, and By.Controller needs an entity
    /// to compare with.
    /// </summary>
    private static string? FaultOf(By by, int raiser, Entity? entity) =>
        entity is { IsAttached: false }
            ? "You can not raise events on entities which are not attached"
            : by switch
            {
                By.Server when raiser != Server => "You are not the server of, you can not raise this event",
                By.Client when raiser == Server => "You are not the a client, you can not raise this event",
                By.Owner when raiser != Server => $"You are not the owner of {entity}, you can not raise this event",
                By.Controller when raiser != entity!.Controller =>
                    $"You are not the controller of {entity}, you can not raise this event",
                _ => null,
            };

    /// <summary>Brings an event to all whom it is for, here and beyond, and takes it back.</summary>
    private void Route(Event happened)
    {
        if (IsServer)
        {
            foreach (var guest in _guests)
            {
                // The raiser has already handed the event to its own listeners, so it gets no
                // copy. A secret event stops at the server.
                if (guest.Peer != happened.Raiser && happened.IsFor(guest.Peer) && !happened.Type.IsSecret)
                {
                    Post(guest.Connection, Write(happened), happened.Reliability == Reliability.Ordered);
                }
            }
        }
        else if (happened.Raiser == Peer && happened.Targets is not ((byte)To.Self or (byte)ToEntity.Self))
        {
            // One that came from the server has another raiser and does not go back there.
            Post(_serverConnection, Write(happened), happened.Reliability == Reliability.Ordered);
        }

        if (happened.IsFor(Peer))
        {
            Hand(happened);
        }

        // From here on the event may be used again, so nobody may hold on to it after sending it.
        happened.Type.Return(happened);
    }

    private ReadOnlySpan<byte> Write(Event happened)
    {
        var writer = Begin(Message.Event);
        writer.Write((uint)happened.Type.Id, TypeBits);
        writer.Write(happened.Targets, TargetBits);
        writer.Write(happened.Reliability == Reliability.Ordered ? 1u : 0, 1);
        writer.WriteCount((uint)happened.Raiser);
        // One number serves for the entity or the connection, with 0 for neither; Read tells them
        // apart by Targets.
        writer.WriteCount((uint)(happened.TargetEntity?.Number ?? happened.Connection ?? 0));
        for (var index = 0; index < happened.Type.Properties.Count; index++)
        {
            happened.Type.Properties[index].Write(ref writer, happened.SlotsOf(index));
        }

        return writer.Finish();
    }

    /// <summary>From a client, or from the server if <paramref name="guest"/> is null.</summary>
    private string? TakeEvent(Guest? guest, ref BitReader reader)
    {
        if (Factory.Current.Find((int)reader.Read(TypeBits)) is not IEventType type)
        {
            return "no event";
        }

        var received = (Event)((ObjectType)type).Create();
        // A refused event does not reach Route, so it goes back to its type here.
        if (Read(received, guest, ref reader) is { } fault)
        {
            received.Type.Return(received);
            return $"{((ObjectType)type).Name}: {fault}";
        }

        // A no from PassesOn narrows the event instead of dropping it: it still goes through
        // Route, with the server as its target.
        if (guest is not null && !PassesOn(received))
        {
            received.Targets = received.TargetEntity is null ? (byte)To.Server : (byte)ToEntity.Owner;
        }

        Route(received);
        return null;
    }

    private string? Read(Event received, Guest? guest, ref BitReader reader)
    {
        received.Targets = (byte)reader.Read(TargetBits);
        received.Reliability = reader.Read(1) == 1 ? Reliability.Ordered : Reliability.Unreliable;
        var raiser = reader.ReadCount(int.MaxValue);
        // A client's event counts as raised by the peer it came from, whatever number it holds.
        // That number is read all the same, to reach the next field.
        received.Raiser = guest?.Peer ?? raiser;
        // An odd value means an entity, an even one whole peers: 3 % 2 is 1, 4 % 2 is 0.
        var isForEntity = received.Targets % 2 == 1;
        var target = reader.ReadCount(int.MaxValue);
        received.Connection = isForEntity ? null : target;
        received.TargetEntity = isForEntity ? Find(target) : null;
        for (var index = 0; index < received.Type.Properties.Count; index++)
        {
            received.Type.Properties[index].Read(ref reader, received.SlotsOf(index));
        }

        // Bits left over are refused like missing ones, since either way the message does not fit
        // the properties of its type.
        if (reader.IsSpoiled || !reader.IsFinished)
        {
            return "cut short, or not what it should be";
        }

        var type = (IEventType)received.Type;
        if (type.Scope != Scope.Both && (type.Scope == Scope.Entity) != isForEntity)
        {
            return "raised for what it is not for";
        }

        if (isForEntity && received.TargetEntity is null)
        {
            return "no such entity";
        }

        // Keeps to the rule of CommonEvent: raised for an entity, it is open to anyone, and for
        // whole peers RaisedBy counts.
        var by = isForEntity && type.Scope == Scope.Both ? By.Anyone : type.RaisedBy;
        return FaultOf(by, received.Raiser, received.TargetEntity)
            ?? (guest is null ? null : ForeignNameIn(received, guest));
    }

    /// <summary>
    /// Gives the first sender property that names another than the guest, or null. It is asked for
    /// events from guests, not for those from the server, which may carry other peers' names.
    /// </summary>
    private static string? ForeignNameIn(Event received, Guest guest)
    {
        for (var index = 0; index < received.Type.Properties.Count; index++)
        {
            var property = received.Type.Properties[index];
            if (property.IsSender && !property.Names(received.SlotsOf(index), guest.Peer, guest.Player))
            {
                return $"{property.Name} is somebody else";
            }
        }

        return null;
    }

    private void Hand(Event happened)
    {
        var targets = happened.TargetEntity is { } entity ? entity.Listeners : (Component[])_listeners;
        foreach (var target in targets)
        {
            // Inactive listeners are passed over, and an exception in one is logged, so that the
            // rest still get the event.
            if (!target.IsActiveAndEnabled)
            {
                continue;
            }

            try
            {
                ((IEventType)happened.Type).Dispatch(happened, target);
            }
            catch (Exception exception)
            {
                Application.Current.Log.Exception(exception, target);
            }
        }
    }
}
