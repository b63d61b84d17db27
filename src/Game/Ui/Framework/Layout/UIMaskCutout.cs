using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An image that shows only outside the mask above it.</summary>
public sealed class UIMaskCutout : Image
{
    public UIMaskCutout() => IsCutOut = true;
}
