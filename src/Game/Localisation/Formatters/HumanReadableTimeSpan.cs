/*
 * Chooses a localisation key by a duration's length and style, and fills that key's text with the
 * duration's parts. KeyOf makes the choice and Write does the filling, for plain strings as for
 * Text components. The latter receive a localiser that holds the duration, not a finished string.
 */
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Writes durations in the player's language, in the units that suit their length.</summary>
public sealed class HumanReadableTimeSpan(LocalisationFacade localisation)
{
    public enum DisplayStyle
    {
        Default = 0,
        SecondsOnly = 1,
        ShowLargest = 2,
    }

    /// <summary>A format of days, hours, minutes and seconds.</summary>
    public string GetFormat(TimeSpan duration, DisplayStyle style = DisplayStyle.Default) =>
        localisation.Localise(KeyOf(duration, style).Localise());

    public string GetHumanReadableTimeSpan(TimeSpan duration, DisplayStyle style = DisplayStyle.Default) =>
        localisation.Localise(builder => Write(builder, duration, style));

    public void SetHumanReadableTimeSpan(Text text, TimeSpan duration, DisplayStyle style = DisplayStyle.Default) =>
        localisation.Localise(text, Localiser.Create(builder => Write(builder, duration, style)));

    /// <summary>As the argument of another text, such as "Ends in {0}". A second that has begun counts whole.</summary>
    public void SetHumanReadableTimeSpan(
        Text text,
        LocalisationKey outerFormat,
        TimeSpan duration,
        DisplayStyle style = DisplayStyle.Default
    ) =>
        localisation.Localise(
            text,
            Localiser.Create(builder => builder.Format(outerFormat, Write(builder, RoundedUp(duration), style)))
        );

    /// <summary>
    /// 4.2 seconds become 5. A negative duration has negative milliseconds and stays as it is, so
    /// -4.2 is later cut to -4 by its Seconds part.
    /// </summary>
    internal static TimeSpan RoundedUp(TimeSpan duration) =>
        duration.Milliseconds > 0 ? TimeSpan.FromSeconds(Math.Ceiling(duration.TotalSeconds)) : duration;

    private static PooledStringBuilder Write(Builder builder, TimeSpan duration, DisplayStyle style)
    {
        // SecondsOnly has no minutes to carry the rest, so 90 seconds give 90 here; the other
        // styles give 30, beside 1 minute.
        var seconds = style == DisplayStyle.SecondsOnly ? (long)duration.TotalSeconds : duration.Seconds;
        // The order is a contract with the translated texts: {0} is days, {1} hours, {2} minutes
        // and {3} seconds.
        return builder.Format(KeyOf(duration, style), duration.Days, duration.Hours, duration.Minutes, seconds);
    }

    /// <summary>
    /// Works on whole seconds without their sign, and the first arm that fits wins, so the order
    /// matters. By default exactly 60 takes the minutes key, while 90 and 120 take minutes and
    /// seconds; ShowLargest takes the minutes key for all three.
    /// </summary>
    private static LocalisationKey KeyOf(TimeSpan duration, DisplayStyle style) =>
        (style, Math.Abs(duration.Ticks / TimeSpan.TicksPerSecond)) switch
        {
            (DisplayStyle.SecondsOnly, _) or (_, < 60) => "TIME_SECONDS",
            (DisplayStyle.ShowLargest, < 3600) or (_, 60) => "TIME_MINUTES",
            (DisplayStyle.ShowLargest, < 86400) or (_, 3600) => "TIME_HOURS",
            (DisplayStyle.ShowLargest, _) or (_, 86400) => "TIME_DAYS",
            (_, < 3600) => "TIME_MINUTES_SECONDS",
            (_, < 86400) => "TIME_HOURS_MINUTES",
            _ => "TIME_DAYS_HOURS",
        };
}
