using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>A graphic as it stands on the screen. Rectangles are pixels from the lower left.</summary>
/// <param name="Clip">What the masks around it leave at most.</param>
/// <param name="Bounds">The pixels that it may touch.</param>
/// <param name="Stencil">The innermost mask that is more than <paramref name="Clip"/>, or -1.</param>
internal readonly record struct ShownGraphic(
    Graphic Graphic,
    Matrix3x2 ToScreen,
    float Opacity,
    Rect Clip,
    Rect Bounds,
    int Stencil,
    bool TakesPointer
);

/// <summary>A mask that is shaped, turned or inverted.</summary>
/// <param name="Outer">The next such mask around it, or -1.</param>
internal readonly record struct Stencil(Sprite? Outline, Rect Area, Matrix3x2 ToScreen, bool IsInverted, int Outer);
