namespace Content.Ui;

/// <summary>The distances of the interface, in pixels at 1920 x 1080.</summary>
internal static class Space
{
    public const float Hair = 4;
    public const float Tight = 8;
    public const float Near = 16;
    public const float Apart = 24;
    public const float Wide = 40;

    /// <summary>From the edge of the screen to what is on it.</summary>
    public const float Margin = 64;

    public const float ButtonHeight = 64;
    public const float ControlHeight = 52;

    /// <summary>Of the control at the end of a setting's row.</summary>
    public const float ControlWidth = 420;
}
