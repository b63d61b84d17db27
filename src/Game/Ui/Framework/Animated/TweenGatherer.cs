using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Collects the tweens of one change. It is good from its push to its pop, and so are its copies.</summary>
public readonly struct TweenGatherer
{
    private readonly int _version;

    internal TweenGatherer(Gathering gathering) => (Contents, _version) = (gathering, gathering.Version);

    internal Gathering Contents { get; }

    /// <summary>Tweens of one order play together, when the longest of the order before has ended.</summary>
    public void AddTween(int order, Tween tween)
    {
        ValidateVersion();
        var tweens = Contents.OrderedTweens;
        var index = tweens.Count;
        while (index > 0 && tweens[index - 1].Order > order)
        {
            index--;
        }

        tweens.Insert(index, new OrderedTween(order, tween));
    }

    /// <summary>Takes what has been gathered so far into one sequence.</summary>
    public Sequence ToTween()
    {
        var sequence = Tween.Sequence();
        var (previous, start) = (int.MinValue, 0f);
        foreach (var (order, tween) in Contents.OrderedTweens)
        {
            (previous, start) = (order, order == previous ? start : sequence.Duration);
            sequence.Insert(start, tween);
        }

        Contents.OrderedTweens.Clear();
        return sequence;
    }

    public void ValidateVersion()
    {
        if (Contents.Version != _version)
        {
            throw new InvalidOperationException(
                "ChangeEvent is only valid during the callback sequence. Storing it, directly or through a reactive "
                    + "operator, leaves stale data that cannot be used."
            );
        }
    }

    internal readonly record struct OrderedTween(int Order, Tween Tween);

    /// <summary>What the factory reuses from one gatherer to the next.</summary>
    internal sealed class Gathering
    {
        public List<OrderedTween> OrderedTweens { get; } = new(10);
        public int Version { get; set; }
    }
}
