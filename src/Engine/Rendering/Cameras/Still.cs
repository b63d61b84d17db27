using Engine.Content;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>
/// A picture of what the screen's cameras are about to show. It stands in for them until all that they need has come onto
/// the graphics card, a little in each frame, and then fades. It covers the screen, cut where its shape differs.
/// </summary>
public sealed class Still : Component
{
    private const float FadeSeconds = 0.8f;

    private bool _gives;

    [field: Serialized]
    public Texture Picture { get; init; } = null!;

    /// <summary>From 1, while nothing else is to be seen, to 0.</summary>
    public float Opacity { get; private set; } = 1;

    /// <summary>The cameras are ready.</summary>
    internal void GiveWay() => _gives = true;

    protected override void OnEnable() => Application.Rendering.Stills.Add(this);

    protected override void OnDisable() => Application.Rendering.Stills.Remove(this);

    protected override void Update()
    {
        if (!_gives)
        {
            return;
        }

        Opacity -= Clock.UnscaledDeltaTime / FadeSeconds;
        Enabled = Opacity > 0;
    }
}
