/*
 * Turns each sound bank among the gallery's entries into an entry of its own that plots the bank's
 * sounds. Banks supplies the entries, Show lays out the grid for one bank, and Plot fills a cell.
 * The cells share one speaker, so a click replaces the clip that an earlier click set.
 */
using Content.Baking;
using Content.Ui;
using Engine.Audio;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.Presentation;
using Support;

namespace Gallery.Sounds;

/// <summary>
/// "Sound.DroverSounds" and so on: each sound of a bank as waveform and spectrogram, played by a click. If
/// VORNAK_WAVES names a folder, all takes are written there as well.
/// </summary>
internal static class SoundEntries
{
    [GalleryEntry]
    public static IEnumerable<Entry> Banks() =>
        Entries
            .All.OfType<Entry<SoundBankAsset>>()
            .Select(bank => new Entry($"Sound.{bank.Name}", stage => Show(stage, bank.Value)));

    private static void Show(Stage stage, SoundBankAsset bank)
    {
        var speaker = stage.Create("Speaker").Add<AudioSource>();
        // Makes the grid a little taller than wide: 20 sounds give the root of 14, rounded up to 4
        // columns, in 5 rows. Rounding up also keeps the chunk size at 1 or more for a bank with
        // at least one sound.
        var columns = (int)Math.Ceiling(Math.Sqrt(bank.SoundConfigs.Length * 0.7));
        stage.ShowScreen(root =>
        {
            var sheet = root.Column(Space.Tight).Covering(16);
            foreach (var sounds in bank.SoundConfigs.Chunk(columns))
            {
                var row = sheet.Columns().GrowTall();
                Array.ForEach(sounds, sound => Plot(row.Column(2).Grow(), sound, speaker));
            }
        });
        if (Environment.GetEnvironmentVariable("VORNAK_WAVES") is { Length: > 0 } folder)
        {
            foreach (var clip in bank.SoundConfigs.SelectMany(sound => sound.RuntimeSoundConfig.Variations!))
            {
                WaveFile.Write(Path.Combine(folder, $"{bank.Name} {clip.Name}.wav"), clip);
            }
        }
    }

    private static void Plot(SceneObject cell, SoundConfig sound, AudioSource speaker)
    {
        var takes = sound.RuntimeSoundConfig.Variations!;
        cell.Words($"{sound.Name}  ·  {takes[0].Length:0.00} s  ·  {takes.Length}×", TextStyle.Small);
        var plot = cell.AddRect("Plot").GrowTall();
        plot.Add(new RawImage { Texture = SoundPlot.Of(takes[0]) });
        // Counted per cell: with 3 takes the clicks play 0, 1, 2 and then 0 again, while the
        // picture stays that of take 0.
        var plays = 0;
        plot.Add<Button>().Pressed += () =>
        {
            speaker.Clip = takes[plays++ % takes.Length];
            speaker.Play();
        };
    }
}
