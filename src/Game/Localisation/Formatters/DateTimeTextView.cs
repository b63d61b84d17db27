/*
 * Writes the time left until a moment into a text, at once and then at a fixed interval. Each
 * SetDateTime stops the countdown before it, so two never write to the same text, and the same
 * Stop is tied to the component's destruction.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Counts down to a moment in words, and on beyond it.</summary>
public sealed class DateTimeTextView : Component
{
    [AutoGet]
    internal Text _text = null!;

    [Serialized]
    internal float _updateInterval = 1;

    /// <summary>The text around the duration; without one, the duration stands alone.</summary>
    [Serialized]
    internal LocalisationKey _outerFormatLocalisationKey;

    [Inject]
    private HumanReadableTimeSpan _humanReadableTimeSpan = null!;

    private IDisposable? _intervalDisposable;

    public void SetDateTime(DateTime moment)
    {
        // A moment of unspecified kind is taken as local time here.
        var end = moment.ToUniversalTime();
        Stop();
        _intervalDisposable = Streams.Interval(TimeSpan.FromSeconds(_updateInterval)).Subscribe(_ => Show(end));
        Show(end);
    }

    public void Stop() => _intervalDisposable?.Dispose();

    [Inject]
    private void StopWhenDestroyed() => Disposable.Create(Stop).AddTo(this);

    private void Show(DateTime end)
    {
        var remaining = end - Clock.GetUtcNow().UtcDateTime;
        if (_outerFormatLocalisationKey.IsValid)
        {
            _humanReadableTimeSpan.SetHumanReadableTimeSpan(_text, _outerFormatLocalisationKey, remaining);
        }
        else
        {
            // The overload with an outer format rounds up by itself; this one does not, so 4.2
            // seconds would otherwise read as 4 here and as 5 there.
            _humanReadableTimeSpan.SetHumanReadableTimeSpan(_text, HumanReadableTimeSpan.RoundedUp(remaining));
        }
    }
}
