namespace Legacy.Network;

/// <summary>The commands of one entity: on its controller those that the server has not answered, in their order.</summary>
internal sealed class CommandQueue
{
    /// <summary>Steps that may arrive at once. Whoever sends more does not get further by it.</summary>
    private const int MostAtOnce = 12;

    private int _allowed = MostAtOnce;

    public List<Command> Unanswered { get; } = [];

    public int LastNumber { get; set; }

    /// <summary>One command for each step of the server, however many come.</summary>
    public void AllowOne() => _allowed = Math.Min(_allowed + 1, MostAtOnce);

    public bool TryUse() => _allowed > 0 && _allowed-- > 0;
}
