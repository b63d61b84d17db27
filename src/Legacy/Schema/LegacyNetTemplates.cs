/*
 * Assigns fixed numbers to the entity templates, so that code can refer to a template by a field
 * instead of a bare number. The numbers run from 1 to 44 without a gap or a repeat. They are
 * written out, so moving a line changes nothing, whereas in LegacyNetScenes the position in the
 * list decides the index. When adding a template, give it a number that no other field holds.
 */
using Legacy.Network;

namespace Legacy.Schema;

/// <summary>The templates of which entities are made.</summary>
public static class LegacyNetTemplates
{
    /// <summary>
    /// Numbering starts at 1, so 0 belongs to no template in this list.
    /// </summary>
    public static readonly TemplateId Glass_Long_LegacyNet = new(1);
    public static readonly TemplateId LegacyNetGameScore = new(2);
    public static readonly TemplateId LegacyNetGameState = new(3);
    public static readonly TemplateId LegacyNetTimeManagerState = new(4);
    public static readonly TemplateId ArmorBagProjectile = new(5);
    public static readonly TemplateId HealProjectile = new(6);
    public static readonly TemplateId HealSticky = new(7);
    public static readonly TemplateId Sensor = new(8);
    public static readonly TemplateId SentryGun = new(9);
    public static readonly TemplateId Tripmine = new(10);
    public static readonly TemplateId FlashGrenade = new(11);
    public static readonly TemplateId FragGrenade = new(12);
    public static readonly TemplateId LauncherGrenade = new(13);
    public static readonly TemplateId ThrowingKnife = new(14);
    public static readonly TemplateId LegacyNetAbilityState = new(15);
    public static readonly TemplateId LegacyNetPlayerState = new(16);
    public static readonly TemplateId LegacyNetSoldierState = new(17);
    public static readonly TemplateId LegacyNetTargetState = new(18);
    public static readonly TemplateId PickupHealthAmmo = new(19);
    public static readonly TemplateId PickupWeapon = new(20);
    /// <summary>
    /// Differs from dis_int_window_03_standard, number 24, only by the suffix in its name, yet is a
    /// template of its own. Take care not to swap the two.
    /// </summary>
    public static readonly TemplateId dis_int_window_03_standard_LegacyNet = new(21);
    public static readonly TemplateId dis_int_window_01_front_curved = new(22);
    public static readonly TemplateId dis_int_window_02_wide = new(23);
    public static readonly TemplateId dis_int_window_03_standard = new(24);
    public static readonly TemplateId Glass_window_a_breakable = new(25);
    public static readonly TemplateId g_bnk_teller_a = new(26);
    public static readonly TemplateId g_door_anim = new(27);
    public static readonly TemplateId g_door_glass = new(28);
    public static readonly TemplateId g_drill = new(29);
    public static readonly TemplateId g_mwindow = new(30);
    public static readonly TemplateId g_teller = new(31);
    public static readonly TemplateId FS_Glass_B = new(32);
    public static readonly TemplateId window_02 = new(33);
    public static readonly TemplateId window_04 = new(34);
    public static readonly TemplateId window_kitchen = new(35);
    public static readonly TemplateId JS_glass = new(36);
    public static readonly TemplateId car_van_player = new(37);
    public static readonly TemplateId drill_small = new(38);
    public static readonly TemplateId GlassCutter = new(39);
    public static readonly TemplateId sec_safe_05x05 = new(40);
    public static readonly TemplateId sec_safe_1x1_titan = new(41);
    /// <summary>
    /// The mirrored safe is a separate template with its own number, 42, so code that handles this
    /// one has to name both if it means both.
    /// </summary>
    public static readonly TemplateId sec_safe_1x1_titan_mirror = new(42);
    public static readonly TemplateId art_prop_window_front_03 = new(43);
    /// <summary>
    /// The highest number in use; 45 is the next one free in this list.
    /// </summary>
    public static readonly TemplateId tar_prop_window = new(44);
}
