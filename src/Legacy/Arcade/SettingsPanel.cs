/*
 * Shows a settings panel that plays with its own music volume. TurnUpAndDown changes the volume,
 * its change event calls Show, and Show rewrites the sign and switches the row of lights. The
 * volume belongs to a private AudioSettings, while the other values on the sign are only read from
 * the current settings.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Settings;

namespace Legacy.Arcade;

/// <summary>The counter's panel, whose knobs act at once on its lights. The player's own settings stay as they are.</summary>
public sealed class SettingsPanel : Component
{
    private const int Lights = 10;
    private const float SecondsBetweenTurns = 0.6f;

    private readonly AudioSettings _audio = new();

    [Serialized]
    internal Sign _words = null!;

    [Serialized]
    internal MeshRenderer[] _lights = [];

    [Corner(x: 0.5f, z: 15, yaw: -90)]
    public static void CounterPanel(SceneObject corner)
    {
        corner.AddBox("Counter", new(0, 0.5f, 0), new(2.2f, 1, 0.7f), 0x4A3020);
        corner.AddBox("PanelBoard", new(0, 1.45f, 0.2f), new(1.6f, 0.8f, 0.08f), 0x1A2030);
        // The query is lazy and creates a box whenever it yields, so it must be enumerated just
        // once, as the spread below does.
        var lights = Enumerable
            .Range(0, Lights)
            .Select(i =>
                corner.AddBox(
                    "PanelLight",
                    new(-0.63f + 0.14f * i, 1.17f, 0.14f),
                    new(0.1f, 0.08f, 0.04f),
                    i < 7 ? 0x40E080u : 0xFF7040u,
                    glow: 3
                )
            );
        corner.Add(
            new SettingsPanel
            {
                _words = corner.AddSign("", new(0, 1.53f, 0.14f), 0.055f, 0xC8E8FF),
                _lights = [.. lights],
            }
        );
    }

    protected override void Start()
    {
        _audio.m_MusicVolume.OnValueChanged += Show;
        // The event reports only changes, so the first picture has to be drawn by hand.
        Show(_audio.m_MusicVolume.Value);
        StartRoutine(TurnUpAndDown());
    }

    private void Show(float volume)
    {
        var (video, game) = (VideoSettings.Current, GameSettings.Current);
        _words.Text =
            $"MUSIC {volume * 100:0}%\nPICTURE {video.m_Graphics.Value}, SHADOWS {video.m_Shadows.Value}\n"
            + $"ENEMY BARS {game.m_EnemyBars.Value}\nAIM {Controlls.Current.m_AimSensitivity.Value:0.0}";
        foreach (var (i, light) in _lights.Index())
        {
            // Rounding keeps a small float error from lighting one lamp too many: a volume of 0.7
            // lights numbers 0 to 6.
            light.Enabled = i < MathF.Round(volume * Lights);
        }
    }

    private IEnumerable<Wait> TurnUpAndDown()
    {
        for (var step = 0; ; step++)
        {
            yield return Wait.Seconds(SecondsBetweenTurns);
            // Runs from 0 to 19, so the volume falls from 1 at turn 0 to 0 at turn 10, is back at
            // 0.5 at turn 15, and starts over after 12 seconds.
            var turn = step % (2 * Lights);
            _audio.m_MusicVolume.Value = MathF.Abs(Lights - turn) / Lights;
        }
    }
}
