/*
 * Keeps an end and the span measured when it was set, and refills the image from them in each
 * frame until stopped.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Fills an image from now until a moment; one that is past shows it full.</summary>
public sealed class DateTimeProgressView : Component
{
    [AutoGet]
    internal Image _progressImage = null!;

    private (DateTime End, TimeSpan Total)? _countdown;

    private DateTime Now => Clock.GetUtcNow().UtcDateTime;

    public void SetDateTime(DateTime moment)
    {
        var end = moment.ToUniversalTime();
        _countdown = (end, end - Now);
        Update();
    }

    public void Stop() => _countdown = null;

    protected override void Update()
    {
        if (_countdown is var (end, total))
        {
            // Set with 10 seconds to go and 4 left, this gives 1 - 4/10 = 0.6. The check avoids
            // dividing by zero.
            _progressImage.FillAmount = total > TimeSpan.Zero ? 1 - (float)((end - Now) / total) : 1;
        }
    }
}
