/*
 * Keeps members packed in a list, with a dictionary from each to its index, so that removal can
 * fill the gap with the last member.
 */
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>The enabled components of one kind, in no order; joining and leaving take constant time.</summary>
public sealed class Roster<T>
    where T : class
{
    private readonly List<T> _members = [];
    private readonly Dictionary<T, int> _places = new(ReferenceEqualityComparer.Instance);

    public ReadOnlySpan<T> All => CollectionsMarshal.AsSpan(_members);

    internal void Add(T member)
    {
        // Goes first because it throws on a duplicate, before the list has changed.
        _places.Add(member, _members.Count);
        _members.Add(member);
    }

    internal void Remove(T member)
    {
        if (!_places.Remove(member, out var place))
        {
            return;
        }

        var last = _members[^1];
        _members[place] = last;
        _members.RemoveAt(_members.Count - 1);
        // Without this test, removing the last member would enter it in the dictionary again.
        if (last != member)
        {
            _places[last] = place;
        }
    }
}
