using Engine.Animation;
using Engine.Audio;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.Core;

public static class TimelinePlayerExtensions
{
    /// <summary>Plays the timeline by the audio clock for as long as the tween lasts, and leaves it at its end.</summary>
    public static Tween ToTween(this TimelinePlayer player, float? durationOverride = null)
    {
        var seconds = durationOverride ?? (player.Duration > 0 ? player.Duration : 1);
        var audio = player.Application.Audio;
        return Tween.Call(Math.Max(0, seconds), Finish).OnStart(Begin).OnKill(player.Stop).SetTarget(player);

        void Begin()
        {
            (player.TimeBase, player.Time) = (() => audio.Time, 0);
            player.Play();
        }

        void Finish()
        {
            player.Time = player.Duration;
            player.Evaluate();
            player.Stop();
        }
    }
}
