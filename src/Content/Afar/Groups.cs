namespace Content.Afar;

/// <summary>Things that belong together because each is joined to some other.</summary>
internal sealed class Groups(int count)
{
    private readonly int[] _parents = [.. Enumerable.Range(0, count)];

    public void Join(params ReadOnlySpan<int> members)
    {
        foreach (var member in members[1..])
        {
            _parents[Of(member)] = Of(members[0]);
        }
    }

    /// <summary>The member that stands for the whole group.</summary>
    public int Of(int member)
    {
        while (_parents[member] != member)
        {
            member = _parents[member] = _parents[_parents[member]];
        }

        return member;
    }
}
