/*
 * Keeps a text panel in which each guard has a line with his awareness, the senses at work and the
 * moments he began to doubt and became sure. AddRow makes the label and its Row, and whoever
 * watches the guard calls Show again and again to rewrite it.
 */
using Content.Ui;
using Engine.Scenes;
using Engine.Time;
using Engine.Ui;
using Gallery.Ui;
using RadazUvodarIderezi.Scripts.Ai;

namespace Gallery.Ai;

/// <summary>A panel with a row for each guard: how aware he is, by what, and since when.</summary>
internal sealed class SensesRecord
{
    private readonly SceneObject _panel;
    private readonly Clock _clock;

    public SensesRecord(Stage stage)
    {
        // Set before any label is made.
        stage.Application.Ui.DefaultFont = Fonts.Regular.Value;
        _clock = stage.Application.Clock;
        var canvas = stage.Add(Canvas.Create("Record").SceneObject);
        _panel = canvas.Panel("Who notices the heister");
        ((RectTransform)_panel.Transform).Pin(Vector2.Zero, new(860, 250), new(40, 40));
    }

    public Row AddRow(string name) => new(_panel.Label(name), name, _clock);

    private static string Verb(StimulusType sense) =>
        sense switch
        {
            StimulusType.Sight => "sees",
            StimulusType.Audio => "hears",
            _ => "feels",
        };

    internal sealed class Row(Text text, string name, Clock clock)
    {
        private readonly double _start = clock.Time;
        private double? _doubted;
        private double? _sure;

        /// <summary>
        /// Here now is simulation time and serves only for the age of stimuli; the delays below use
        /// the clock.
        /// </summary>
        public void Show(PerceptionEntry entry, float now)
        {
            // Only the first crossing counts, even if awareness drops again. A row made at 1.0
            // that passes 0.5 at 3.4 keeps "doubts after 2.4 s".
            _doubted ??= entry.Awareness > 0.5f ? clock.Time - _start : null;
            _sure ??= entry.Awareness > 0.99f ? clock.Time - _start : null;
            var senses = string.Join(
                " and ",
                entry.Stimuli.Where(each => now - each.TimeStamp < 0.5f).Select(each => Verb(each.Type))
            );
            text.Value =
                $"{name}: {entry.Awareness:0%}, {(senses is "" ? "notices nothing" : senses)}"
                + (_doubted is { } doubted ? $", doubts after {doubted:0.0} s" : "")
                + (_sure is { } sure ? $", sure after {sure:0.0} s" : "");
        }
    }
}
