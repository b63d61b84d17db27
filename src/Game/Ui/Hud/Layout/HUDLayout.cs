/*
 * Keeps the place of each HUD element in a row of equal fields, and whether the secondary fire
 * button is active. Elements views that row as a span, through which ApplyTo and Of pair the
 * fields by position with an array of customizable elements. The order of the fields must
 * therefore match the order of that array, as HudArrangement has it.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Where each element of the HUD stands; stored with the settings.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct HUDLayout
{
    /// <summary>
    /// Must equal the number of HUDLayoutElement fields below, since the span is made from it
    /// without a check of bounds.
    /// </summary>
    public const int ElementCount = 22;
    internal const int SecondaryFireIndex = 1;
    /// <summary>
    /// Counted from zero, this is HitPointPanel. It has to move along if fields are added or
    /// removed before that one.
    /// </summary>
    internal const int FirstWithoutTouchIndex = 14;

    public HUDLayoutElement PrimaryFireButton;
    public HUDLayoutElement SecondaryFireButton;
    public HUDLayoutElement AimButton;
    public HUDLayoutElement JumpButton;
    public HUDLayoutElement SpecialButton;
    public HUDLayoutElement AbilityButton;
    public HUDLayoutElement ReloadButton;
    public HUDLayoutElement CrouchButton;
    public HUDLayoutElement EffectsWeaponsAmmoPanel;
    public HUDLayoutElement SettingsButton;
    public HUDLayoutElement SkipBleedOutButton;
    public HUDLayoutElement MaskEquipButton;
    public HUDLayoutElement GyroResetAimButton;
    public HUDLayoutElement InteractionButtonsPanel;
    public HUDLayoutElement HitPointPanel;
    public HUDLayoutElement DiagnosticsPanel;
    public HUDLayoutElement ScoreboardPanel;
    public HUDLayoutElement ObjectivePanel;
    public HUDLayoutElement InventoryItemPanel;
    public HUDLayoutElement EffectPanel;
    public HUDLayoutElement KillFeedPanel;
    public HUDLayoutElement AssaultPanel;
    /// <summary>
    /// Stands behind the elements, so that the span from the first field does not reach it.
    /// </summary>
    public bool SecondaryFireButtonActive;

    /// <summary>All but the flag, in their order.</summary>
    [UnscopedRef]
    internal Span<HUDLayoutElement> Elements => MemoryMarshal.CreateSpan(ref PrimaryFireButton, ElementCount);

    /// <summary>False for a layout that nobody has ever arranged. Accounts older than the editor have such.</summary>
    internal readonly bool IsArranged => PrimaryFireButton.AnchoredPosition != Vector2.Zero;

    internal void ApplyTo(CustomizableElement[] elements)
    {
        // Zip needs a sequence, which a span is not, hence the copy. It ends with the shorter
        // side, so surplus fields are ignored.
        foreach (var (element, data) in elements.Zip(Elements.ToArray()))
        {
            element.ApplySaveData(data);
        }
    }

    internal static HUDLayout Of(CustomizableElement[] elements)
    {
        var layout = new HUDLayout();
        foreach (var (index, element) in elements.Index())
        {
            // The span points into the local layout, so this fills its fields. The flag is not
            // among them and stays false for the caller to set.
            layout.Elements[index] = element.GetSaveData();
        }

        return layout;
    }
}
