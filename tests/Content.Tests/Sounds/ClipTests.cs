using Content.Baking;
using Content.Firearms;
using Content.Levels;
using Content.Matches;
using Content.Sounds;
using Engine.Audio;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Tests.Sounds;

public sealed class ClipTests
{
    private static readonly Lazy<Clip[]> All = new(() =>
        [
            .. Entries
                .All.OfType<Entry<SoundBankAsset>>()
                .AsParallel()
                .SelectMany(bank =>
                    bank.Value.SoundConfigs.SelectMany(sound =>
                        sound.RuntimeSoundConfig.Variations!.Select(take => new Clip(bank.Name, sound.Name, take))
                    )
                )
                .DistinctBy(clip => clip.Take),
        ]
    );

    [Fact]
    public void No_clip_overloads_or_has_an_offset() =>
        Faulty(clip => clip.Peak > 0.99f || Math.Abs(clip.Samples.Average()) > 0.01f * clip.Peak).ShouldBeEmpty();

    [Fact]
    public void What_plays_once_begins_at_once_and_ends_in_silence() =>
        Faulty(clip =>
                !clip.Loops
                && (
                    clip.Onset > (clip.Name.StartsWith("Fire") ? 0.001 : 0.04)
                    || Math.Abs(clip.Samples[^1]) > 0.02f * clip.Peak
                )
            )
            .ShouldBeEmpty();

    [Fact]
    public void A_loop_bends_no_more_sharply_at_its_seam_than_around_it() =>
        Faulty(clip =>
            {
                var reach = Math.Min(400, clip.Samples.Length);
                float[] around = [.. clip.Samples[^reach..], .. clip.Samples[..reach]];
                float Bend(int i) => Math.Abs(around[i - 1] - 2 * around[i] + around[i + 1]);
                return clip.Loops
                    && Bend(reach)
                        > 1.2f * Enumerable.Range(1, 2 * reach - 2).Where(i => Math.Abs(i - reach) > 1).Max(Bend);
            })
            .ShouldBeEmpty();

    /// <summary>In decibels of the loudest 0.4 seconds, unweighted, and so by another meter than the baker's.</summary>
    [Theory]
    [InlineData("", "Explosion", -21, -11)]
    [InlineData("", "Fire", -33, -16)]
    [InlineData("", "FireSuppressed", -41, -24)]
    [InlineData("", "BulletImpact", -39, -28)]
    [InlineData("", "Walk", -38, -26)]
    [InlineData("Voice", "GetDown", -24, -15)]
    [InlineData("Voice", "GetDown_Stealth", -32, -23)]
    [InlineData("AmbienceSounds", "", -44, -30)]
    [InlineData("WidgetSounds", "", -48, -28)]
    [InlineData("Music", "AssaultLoop", -22, -15)]
    [InlineData("Music", "StealthLoop", -31, -24)]
    public void Levels_lie_in_their_bands(string bank, string name, float least, float most)
    {
        var clips = All.Value.Where(clip => clip.Bank.EndsWith(bank) && (name == "" || clip.Name == name)).ToList();

        clips.ShouldNotBeEmpty();
        clips.ForEach(clip => clip.Level.ShouldBeInRange(least, most, $"{clip}"));
    }

    [Fact]
    public void Music_ends_on_a_sample_of_the_audio_clock_and_on_a_bar_line()
    {
        const int BarFrames = 90_000;
        HeistMusic
            .Bank.Value.SoundConfigs.Select(sound => sound.RuntimeSoundConfig.Variations![0])
            .ShouldAllBe(clip => (long)clip.Frames * AudioWorld.SampleRate % ((long)clip.SampleRate * BarFrames) == 0);
    }

    [Fact]
    public void Every_firearm_has_a_voice() =>
        FirearmSounds.Own.Keys.ShouldBe(Arsenal.All.Select(design => design.Name), ignoreOrder: true);

    /// <summary>A line without words is asked for in vain, and nobody would notice.</summary>
    [Fact]
    public void Somebody_has_words_for_every_line_and_each_heister_for_what_the_crew_says()
    {
        static IEnumerable<string> NamesIn(Entry<SoundBankAsset> bank) =>
            bank.Value.SoundConfigs.Select(sound => sound.Name);
        var lines = Enum.GetValues<VoiceLines>();
        Entry<SoundBankAsset>[] others = [VoiceSounds.Woman, VoiceSounds.Guard, VoiceSounds.Riot];

        lines.Select(VoicePlayer.NameOf).ShouldBeSubsetOf(VoiceSounds.Crew.Values.Concat(others).SelectMany(NamesIn));
        foreach (var heister in VoiceSounds.Crew.Values)
        {
            lines
                .Where(line => line < VoiceLines.CallPolice)
                .Select(VoicePlayer.NameOf)
                .ShouldBeSubsetOf(NamesIn(heister));
        }
    }

    /// <summary>The game only logs a name that its banks lack.</summary>
    [Fact]
    public void The_radio_has_words_for_the_start_and_end_of_every_step_and_the_band_plays_in_every_phase()
    {
        List<LevelConfig.LevelObjectiveConfig> steps =
        [
            .. MarketrowStory.ObjectivesFor(1),
            .. MarketrowStory.ObjectivesFor(1, MarketrowStory.OrreryHouse),
            .. MarketrowStory.ObjectivesFor(1, MarketrowStory.QuarterArchive),
            .. CornerholdStory.ObjectivesFor(1),
            .. CornerholdStory.ObjectivesFor(1, CornerholdStory.LanternArcade),
            .. CornerholdStory.ObjectivesFor(1, CornerholdStory.ApronNine),
            .. GranitevaultStory.ObjectivesFor(1),
            .. GranitevaultStory.ObjectivesFor(1, GranitevaultStory.StampWorks),
        ];
        steps
            .SelectMany(step => new[] { step.Config.StartAudioClip, step.Config.EndAudioClip })
            .ShouldBeSubsetOf(ObjectiveSounds.Bank.Value.SoundConfigs.Select(sound => sound.Name));

        new[] { "", "Auction", "Quarry" }
            .SelectMany(house => Assaults.MusicOf(house).Values)
            .SelectMany(music => new[] { music.IntroClipName, music.LoopClipName })
            .ShouldBeSubsetOf(HeistMusic.Bank.Value.SoundConfigs.Select(sound => sound.Name));
    }

    private static string[] Faulty(Func<Clip, bool> isFaulty) =>
        [.. All.Value.AsParallel().Where(isFaulty).Select(clip => $"{clip}")];

    private sealed class Clip(string bank, string name, AudioClip take)
    {
        public string Bank => bank;
        public string Name => name;
        public AudioClip Take => take;
        public float[] Samples => field ??= [.. Enumerable.Range(0, take.Frames).Select(frame => take[frame])];
        public float Peak => Math.Max(Samples.Max(), -Samples.Min());
        public bool Loops => name.EndsWith("Loop") || name == "LoudModeAlarm";

        public double Onset
        {
            get
            {
                var audible = Peak / 100;
                return Array.FindIndex(Samples, sample => Math.Abs(sample) > audible) / (double)take.SampleRate;
            }
        }

        public float Level =>
            10
            * MathF.Log10(
                Samples.Chunk(take.SampleRate * 2 / 5).Max(window => window.Sum(sample => sample * sample))
                    / (0.4f * take.SampleRate)
            );

        public override string ToString() => $"{bank}: {take.Name}";
    }
}
