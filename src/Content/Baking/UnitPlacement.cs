/*
 * Keeps the package address of each unit's root and uses it to turn a surveyed unit into a
 * PlacedUnit, whose links hold an address and a member's index. A unit and the roots of all it
 * links to need their addresses before Place runs, because reading a missing one throws.
 */
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>Gives units their addresses, and with those turns what they refer to into links.</summary>
internal sealed class UnitPlacement(int capacity = 0)
{
    private readonly Dictionary<EngineObject, UnitAddress> _addresses = new(capacity);
    private readonly Dictionary<EngineObject, List<EngineObject>> _members = [];

    public UnitAddress this[EngineObject root]
    {
        get => _addresses[root];
        set => _addresses[root] = value;
    }

    public bool Has(EngineObject root) => _addresses.ContainsKey(root);

    public PlacedUnit Place(UnitSurvey unit)
    {
        var links = new UnitLink[unit.Links.Length];
        for (var i = 0; i < links.Length; i++)
        {
            links[i] = LinkTo(unit.Links[i]);
        }

        return new PlacedUnit(unit.Root, this[unit.Root].Id, unit.Digest, links);
    }

    private UnitLink LinkTo(EngineObject target)
    {
        var root = Unit.RootOf(target);
        if (root == target)
        {
            return new UnitLink(this[root], 0);
        }

        // The member list is kept from the first link into a unit, so later links search that same
        // list.
        if (!_members.TryGetValue(root, out var members))
        {
            _members[root] = members = Unit.MembersOf(root);
        }

        return new UnitLink(this[root], members.IndexOf(target));
    }
}
