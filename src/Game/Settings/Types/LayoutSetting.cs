/*
 * Keeps a HUD layout as a preference, accepting any value unchanged.
 */
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class LayoutSetting : Setting<HUDLayout>;
