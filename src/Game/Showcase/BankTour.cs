/*
 * Instantiates the level once on waking, then raises the theme's volume steadily to 1.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>The living bank behind the main menu, with the menu's theme.</summary>
public sealed class BankTour : Component
{
    private const float ThemeFadeSeconds = 1.5f;

    [Serialized]
    internal SceneObject _level = null!;

    [Serialized]
    internal AudioSource _theme = null!;

    protected override void Awake() => _level.Instantiate(SceneObject);

    /// <summary>
    /// Unscaled time keeps the fade going when the game clock is slowed; from silence it takes 1.5
    /// seconds.
    /// </summary>
    protected override void Update() =>
        _theme.Volume = Scalars.MoveTowards(_theme.Volume, 1, Clock.UnscaledDeltaTime / ThemeFadeSeconds);
}
