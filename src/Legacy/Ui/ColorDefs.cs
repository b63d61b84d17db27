/*
 * Names the shared colours of the interface, as ready colours and partly as hex strings.
 */
using Engine.Mathematics;

namespace Legacy.Ui;

public static class ColorDefs
{
    /// <summary>
    /// These three strings repeat HeisterRed, CopBlue and HUDGreen below, so both forms must change
    /// together.
    /// </summary>
    public const string HeisterRedHex = "#c82a3a";
    public const string CopBlueHex = "#10a0d4";
    public const string HUDGreenHex = "#b1fe8e";

    public static Color SafeGold => Color.Hex(0xFF9600);
    public static Color HeisterRed => Color.Hex(0xC82A3A);
    public static Color CopBlue => Color.Hex(0x10A0D4);
    public static Color HUDGreen => Color.Hex(0xB1FE8E);
    public static Color HUDYellow => Color.Hex(0xFFC800);
    /// <summary>
    /// The f matters: as a division of integers, 128 / 255 would be 0 instead of about 0.5.
    /// </summary>
    public static Color SettingsBlue => Color.Hex(0x00BFFF, 128 / 255f);
    public static Color SettingsRed => Color.Hex(0xFF775B, 128 / 255f);
    public static Color SettingsGreen => Color.Hex(0xC4FE98, 128 / 255f);
    public static Color SettingsLightBlue => Color.Hex(0x4ADFF5);

    /// <summary>One for each player of a side.</summary>
    public static IReadOnlyList<string> PlayerIndicesHex { get; } = ["#FF6100", "#00BFFE", "#FF2E43", "#8931D3"];
}
