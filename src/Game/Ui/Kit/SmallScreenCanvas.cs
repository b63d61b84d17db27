/*
 * Switches the canvas's reference size whenever the base class reports the screen as small or
 * large.
 */
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Magnifies the canvas beside it on small screens.</summary>
public sealed class SmallScreenCanvas : SmallScreenComponent
{
    /// <summary>
    /// Both are 16:9, and 1920 / 1440 makes widgets a third larger.
    /// </summary>
    private static readonly Vector2 Large = new(1920, 1080),
        Small = new(1440, 810);

    protected override void Adapt(bool isSmall) =>
        SceneObject.Require<Canvas>().ReferenceSize = isSmall ? Small : Large;
}
