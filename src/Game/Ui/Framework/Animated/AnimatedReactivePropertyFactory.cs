using System.Runtime.CompilerServices;
using Engine.Reactive;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// Hands out the animated form of properties. Whoever writes such a property does so between
/// <see cref="PushTweenGatherer"/> and <see cref="PopTweenGatherer"/>, and then plays or queues the tween he gets.
/// </summary>
public sealed class AnimatedReactivePropertyFactory
{
    private readonly ConditionalWeakTable<object, object> _lookup = [];
    private readonly Stack<TweenGatherer.Gathering> _spares = [];
    private readonly Stack<TweenGatherer> _tweenGathererStack = [];

    public AnimatedReactiveProperty<T> GetAnimatedReactiveProperty<T>(IReadOnlyReactiveProperty<T> source) =>
        (AnimatedReactiveProperty<T>)_lookup.GetValue(source, _ => new AnimatedReactiveProperty<T>(source, this));

    public void PushTweenGatherer() =>
        _tweenGathererStack.Push(new TweenGatherer(_spares.TryPop(out var spare) ? spare : new()));

    public TweenGatherer GetTweenGatherer() =>
        _tweenGathererStack.TryPeek(out var gatherer)
            ? gatherer
            : throw new InvalidOperationException("PushTweenGatherer must be called before GetTweenGatherer.");

    public Sequence PopTweenGatherer()
    {
        if (!_tweenGathererStack.TryPop(out var gatherer))
        {
            throw new InvalidOperationException("PushTweenGatherer must be called before PopTweenGatherer");
        }

        gatherer.Contents.Version++;
        var tween = gatherer.ToTween();
        _spares.Push(gatherer.Contents);
        return tween;
    }

    /// <summary>Pushes, writes and pops; also pops if the writing fails.</summary>
    public Sequence Gather(Action write)
    {
        PushTweenGatherer();
        try
        {
            write();
        }
        catch
        {
            PopTweenGatherer().Complete();
            throw;
        }

        return PopTweenGatherer();
    }
}
