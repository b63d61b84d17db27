/*
 * Carries a happening between peers, with its addressing kept beside the slots that hold its
 * properties. Send hands the event to the current session, and IsFor tells for one peer whether
 * the addressing covers it. That must be filled in first, as some targets are measured against the
 * raiser, the connection or the entity's controller. Clear wipes both halves before the instance
 * goes back to its pool.
 */
using System.Text;

namespace Legacy.Network;

/// <summary>Whom a global event is for.</summary>
public enum To : byte
{
    Everyone = 2,
    Others = 4,
    Server = 6,
    Clients = 8,
    One = 10,
    Self = 12,
}

/// <summary>Whom an entity's event is for.</summary>
public enum ToEntity : byte
{
    Everyone = 1,
    ExceptOwner = 3,
    ExceptController = 5,
    Controller = 7,
    Owner = 9,
    Self = 11,
    Proxies = 13,
    OwnerAndController = 15,
}

public enum Reliability
{
    Unreliable = 0,
    Ordered = 2,
}

/// <summary>Something that happened. Raise it, fill it, and send it; after that it belongs to the network again.</summary>
public abstract class Event(ObjectType type) : NetworkObject(type)
{
    /// <summary>
    /// A To or a ToEntity as a bare byte: the one has even values and the other odd, so that IsFor
    /// can tell them apart. A new value has to keep to that.
    /// </summary>
    public byte Targets { get; internal set; }
    public int? Connection { get; internal set; }
    public Entity? TargetEntity { get; internal set; }
    public Reliability Reliability { get; internal set; }

    /// <summary>The peer that raised it, as the server knows it.</summary>
    public int Raiser { get; internal set; }

    public void Send() => Session.Current.Send(this);

    public override string ToString()
    {
        var text = new StringBuilder($"[{Type.Name}");
        for (var index = 0; index < Type.Properties.Count; index++)
        {
            var property = Type.Properties[index];
            text.Append($" {property.Name}={property.Show(SlotsOf(index))}");
        }

        return text.Append(']').ToString();
    }

    /// <summary>
    /// The server counts as the owner. With peer 2 in control, Proxies takes in peer 3 but neither
    /// 2 nor the server. A cleared event has 0 here and is for nobody; the targets that look at the
    /// controller need TargetEntity set.
    /// </summary>
    internal bool IsFor(int peer) =>
        Targets switch
        {
            (byte)To.Everyone or (byte)ToEntity.Everyone => true,
            (byte)To.Others => peer != Raiser,
            (byte)To.Server or (byte)ToEntity.Owner => peer == Session.Server,
            (byte)To.Clients or (byte)ToEntity.ExceptOwner => peer != Session.Server,
            (byte)To.One => peer == Connection,
            (byte)To.Self or (byte)ToEntity.Self => peer == Raiser,
            (byte)ToEntity.ExceptController => peer != TargetEntity!.Controller,
            (byte)ToEntity.Controller => peer == TargetEntity!.Controller,
            (byte)ToEntity.Proxies => peer != Session.Server && peer != TargetEntity!.Controller,
            (byte)ToEntity.OwnerAndController => peer == Session.Server || peer == TargetEntity!.Controller,
            _ => false,
        };

    internal override void Clear()
    {
        base.Clear();
        (Targets, Connection, TargetEntity, Reliability, Raiser) = (0, null, null, default, 0);
    }

    /// <summary>An event is sent whole.</summary>
    private protected override void NoteChange(int index) { }
}
