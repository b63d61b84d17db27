using Engine.Audio;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.App;

public sealed class BootMusicTests
{
    [Fact]
    public void The_loading_music_gives_way_to_the_theme_in_the_menu()
    {
        using var game = new TestGame();
        var loading = game.Global.Resolve<GlobalAudioSource>()._audioSourceMusic!;
        loading.IsPlaying.ShouldBeTrue();

        game.AwaitState<MainMenusLauncher>();
        game.Until(() => loading.Volume == 0);
        game.Frames.Pass(2);
        game.Global.Resolve<AudioMixer>().SetFloat("Effects", Decibels.Silent);
        var speakers = new TestSpeakers(game.Frames);
        game.Frames.Pass(1);

        speakers.Left.Max().ShouldBeGreaterThan(0.03f);
    }
}
