/*
 * Checks that the player's audio settings arrive as parameters of the mixer, and that MusicManager
 * changes its clip with the fight. The constructor registers the mixer under ResourceName after
 * the field initialisers have made the application, and before a test touches the static
 * AudioMixerController, which has to find it there. Fades and waiting times go by in calls of
 * Pass.
 */
using Engine.Audio;
using Engine.Scenes;
using Legacy.Settings;
using Legacy.Sound;
using static Legacy.Sound.AudioMixerController;
using static Legacy.Sound.MusicManager;

namespace Legacy.Tests.Sound;

public sealed class SoundTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly AudioMixer _mixer = OlderMixer.Build();

    public SoundTests() => Resources.Current.Add(ResourceName, _mixer);

    public void Dispose() => _test.Dispose();

    [Fact]
    public void The_players_settings_become_volumes_of_the_mixer()
    {
        var settings = AudioSettings.Current;
        // As decibels this would be 20 * log10(0.005), about -46, yet -80 is expected: so low a
        // volume counts as silence, just like effects that are switched off.
        settings.m_SpeechVolume.Value = 0.005f;
        settings.m_MusicVolume.Value = 0.5f;
        settings.m_EffectsEnabled.Value = false;
        string[] parameters = ["Speech", "MenuSpeech", "Music", "SafeMusic", "Effects", "FlashGrenade", "MenuEffects"];
        // Reads the mixer anew at each call. The values are tenths of a decibel, cut to whole
        // numbers: a volume of 0.5 gives 20 * log10(0.5) = -6.02, hence -60.
        IEnumerable<int> Volumes() => parameters.Select(name => (int)(_mixer.GetFloat(name)!.Value * 10));

        int[] wanted = [-800, -800, -60, -60, -800, -800, -800];
        Volumes().ShouldBe(wanted);
        MuteAll();
        // Muting twice is undone by a single UnMuteAll, so mutes are not counted, and the second
        // must not store the silence as the values to restore.
        MuteAll();
        Volumes().ShouldAllBe(volume => volume == -800);
        // Changed while all is mute, this does not show afterwards: UnMuteAll brings back the
        // values from before, with speech still at -800.
        settings.m_SpeechVolume.Value = 1;
        UnMuteAll();
        Volumes().ShouldBe(wanted);
    }

    [Fact]
    public void Music_follows_the_fight()
    {
        var (calm, calmer, fight) = (Clip("Calm"), Clip("Calmer"), Clip("Fight"));
        var source = _test.Create().Add<AudioSource>();
        var music = source.SceneObject.Add(new MusicManager { m_Ambient = [calm, calmer], m_BattleLow = [fight] });
        _test.Pass(2);
        (source.Clip, source.Volume, source.Output).ShouldBe((calmer, 1, GetGroup(AudioGroup.Music)));

        // A value of 1 does not make a battle yet, while 2 does.
        music.OnBattleUpdate(1);
        SelectMusicToPlay().ShouldBe(MusicType.Ambient);
        music.OnBattleUpdate(2);
        _test.Pass(5);
        (source.Clip, source.Volume, IsPlayingBattleMusic()).ShouldBe((fight, 1, true));

        // Battle music outlasts the fight for a while. Nine seconds are too short to end it, and
        // the brief fight after them starts the wait again, so nine more do not end it either. The
        // last six make 15 in a row, which is enough.
        music.OnBattleUpdate(0);
        _test.Pass(9);
        music.OnBattleUpdate(2);
        music.OnBattleUpdate(0);
        _test.Pass(9);
        IsPlayingBattleMusic().ShouldBeTrue();
        _test.Pass(6);
        (source.Clip, IsPlayingBattleMusic()).ShouldBe((calm, false));
    }

    [Fact]
    public void Of_two_music_managers_the_newer_stays()
    {
        var older = _test.Create().Add<AudioSource>().SceneObject.Add<MusicManager>();
        _test.Create().Add<AudioSource>().SceneObject.Add<MusicManager>();
        _test.Pass(1);
        (older.IsAlive(), IsReady).ShouldBe((false, true));
    }

    private static AudioClip Clip(string name) => AudioClip.Mono(name, new float[48_000]);
}
