/*
 * Keeps an urgency number per property of one entity for one peer and writes the most pressing
 * values into packets. Mark queues a changed property if the peer may see it; TryWrite sends the
 * highest and lets the rest grow. Read, on the receiving side, has to follow the layout TryWrite
 * produces: a count, then an index and a value for each property.
 */
using Engine.Net;

namespace Legacy.Network;

/// <summary>What one peer has yet to hear of an entity's state.</summary>
internal sealed class StateFeed(Entity entity, int peer)
{
    private const int MostProperties = 16;
    private const int MostBits = 512;
    /// <summary>
    /// Five bits because the count can reach 16, and four end at 15.
    /// </summary>
    private const int CountBits = 5;

    /// <summary>0 for what the peer knows. What waits grows more urgent each time.</summary>
    private readonly int[] _urgency = new int[entity.State.Type.Properties.Count];

    private List<Property> Properties => entity.State.Type.Properties;

    public static bool Sees(Property property, Entity entity, int peer) =>
        (property.Filter & (peer == entity.Controller ? Peers.Controller : Peers.Proxies)) != 0;

    public void Mark(UInt128 changes)
    {
        // Each round clears the lowest set bit, whose position is the property's index: binary
        // 1010 gives 1, then 3.
        for (; changes != 0; changes &= changes - 1)
        {
            var index = (int)UInt128.TrailingZeroCount(changes);
            if (_urgency[index] == 0 && Sees(Properties[index], entity, peer))
            {
                _urgency[index] = Properties[index].Priority;
            }
        }
    }

    /// <summary>Writes what is most urgent, as much as a packet may hold. False if there is nothing to say.</summary>
    public bool TryWrite(ref BitWriter writer)
    {
        Span<int> chosen = stackalloc int[MostProperties];
        var (count, bits) = (0, 0);
        while (count < MostProperties && MostUrgent() is >= 0 and var index)
        {
            bits += Properties[index].CountBits(entity.State.SlotsOf(index));
            // The first property goes whatever its size, or one larger than MostBits could never
            // leave. With sizes 300, 200 and 100 the sum reaches 600 at the third, which keeps its
            // urgency for a later call.
            if (count > 0 && bits > MostBits)
            {
                break;
            }

            chosen[count++] = index;
            _urgency[index] = 0;
        }

        if (count == 0)
        {
            return false;
        }

        writer.Write((uint)count, CountBits);
        foreach (var index in chosen[..count])
        {
            writer.Write((uint)index, entity.State.Type.IdBits);
            Properties[index].Write(ref writer, entity.State.SlotsOf(index));
        }

        // A property of priority 1 left behind goes to 2, then 3, and so catches up with one of
        // priority 3 that changes constantly.
        for (var index = 0; index < _urgency.Length; index++)
        {
            _urgency[index] += _urgency[index] > 0 ? Properties[index].Priority : 0;
        }

        return true;
    }

    public static void Read(ref BitReader reader, State state)
    {
        for (var left = reader.Read(CountBits); left > 0 && !reader.IsSpoiled; left--)
        {
            var index = (int)reader.Read(state.Type.IdBits);
            // The index comes from the packet, so it is checked before it picks a property;
            // spoiling the reader lets the caller see the failure.
            if (index >= state.Type.Properties.Count)
            {
                reader.Spoil();
                return;
            }

            state.Type.Properties[index].Read(ref reader, state.SlotsOf(index));
        }
    }

    private int MostUrgent()
    {
        var best = -1;
        for (var index = 0; index < _urgency.Length; index++)
        {
            if (_urgency[index] > (best < 0 ? 0 : _urgency[best]))
            {
                best = index;
            }
        }

        return best;
    }
}
