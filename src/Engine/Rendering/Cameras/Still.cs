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
    private int _returnedInFrame = int.MinValue;

    [field: Serialized]
    public Texture Picture { get; init; } = null!;

    /// <summary>From 1, while nothing else is to be seen, to 0.</summary>
    public float Opacity { get; private set; } = 1;

    /// <summary>It is to be seen again, after something else was.</summary>
    internal void Return() => _returnedInFrame = Clock.FrameCount;

    /// <summary>The cameras are ready. If they were so when it came back, it has not been missed.</summary>
    internal void GiveWay()
    {
        _gives = true;
        Enabled = _returnedInFrame < Clock.FrameCount - 1;
    }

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
