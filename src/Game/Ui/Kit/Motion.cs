using Engine.Scenes;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>The pace of the interface. It always eases out, and goes on while the game is paused.</summary>
public static class Motion
{
    public const float AnswerSeconds = 0.14f;
    public const float EnterSeconds = 0.34f;

    /// <summary>Calls <paramref name="show"/> with 0 to 1 for as long as the owner lives.</summary>
    public static Tween Play(Component owner, float seconds, Action<float> show) =>
        Tween.Progress(show, seconds, Ease.OutCubic).SetUnscaled().SetTarget(owner);
}
