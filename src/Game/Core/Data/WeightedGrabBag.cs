/*
 * Keeps values with their weights in a list, beside a running total of those weights. A random
 * pull draws a number below the total, walks the list to the element it falls on and removes that
 * element, so the odds of the rest shift. Whatever changes the list has to change the total with
 * it, or the draw no longer fits the elements.
 */
using Engine;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Entries that are pulled with a chance in proportion to their weight. Misuse is logged, never thrown.</summary>
public sealed class WeightedGrabBag<T>
{
    private readonly List<Element> _elements = [];

    public int Count => _elements.Count;
    public int AccumulatedWeight { get; private set; }

    public void Add(T value, int weight)
    {
        _elements.Add(new Element(value, weight));
        AccumulatedWeight += weight;
    }

    public void Add(WeightedGrabBag<T> newGrabBag)
    {
        _elements.AddRange(newGrabBag._elements);
        AccumulatedWeight += newGrabBag.AccumulatedWeight;
    }

    public void Clear()
    {
        _elements.Clear();
        AccumulatedWeight = 0;
    }

    public bool Contains(T value) =>
        _elements.Exists(element => EqualityComparer<T>.Default.Equals(element.Value, value));

    public bool IsValidIndex(int index) => index >= 0 && index < Count;

    public T? GetByIndex(int index) => CheckIndex(index, "get") ? _elements[index].Value : default;

    public void RemoveByIndex(int index)
    {
        if (CheckIndex(index, "remove"))
        {
            // Comes before the removal, after which the index would name the next element or none.
            AccumulatedWeight -= _elements[index].Weight;
            _elements.RemoveAt(index);
        }
    }

    /// <summary>An index by weight, or -1. It draws exactly once, so peers with the same seed stay in step.</summary>
    public int GetRandomIndex(Random? random)
    {
        if (Count == 0)
        {
            Application.Current.Log.Error("attempting to get a random index from an empty WeightedGrabBag ");
        }

        var draw = (random ?? Random.Shared).Next(AccumulatedWeight);
        // Takes weights off the draw until it drops below zero. With weights 2, 3 and 5, a draw of
        // 4 goes to 2 and then to -1, which picks index 1.
        return _elements.FindIndex(element => (draw -= element.Weight) < 0);
    }

    /// <summary>
    /// An empty bag logs one error and gives default, as PullSpecificEntry takes the -1 without
    /// logging again.
    /// </summary>
    public T? PullRandomEntry(Random? random) => PullSpecificEntry(GetRandomIndex(random));

    public T? PullSpecificEntry(int index)
    {
        if (!IsValidIndex(index))
        {
            return default;
        }

        var value = _elements[index].Value;
        RemoveByIndex(index);
        return value;
    }

    private bool CheckIndex(int index, string verb)
    {
        if (!IsValidIndex(index))
        {
            var bag = Count == 0 ? "an empty WeightedGrabBag" : "a WeightedGrabBag using an invalid Index";
            Application.Current.Log.Error($"attempting to {verb} an entry from {bag}");
        }

        return IsValidIndex(index);
    }

    private readonly record struct Element(T Value, int Weight);
}
