/*
 * Collects the names and numbers that go with the players' animation graph, and tells how a weapon
 * is aimed. Parameters holds the names of values in the graph, States the paths of its states, and
 * the enums number the variants of hand and melee moves. A misspelt constant still compiles, so a
 * change here has to be matched in the graph by hand. GetAimCategory is the only logic: a lookup
 * in the weapon table of WeaponDefs.
 */
using Engine;
using Legacy.Items;

namespace Legacy.Characters;

/// <summary>The names in the animation graph of the older players. The engine finds all of them by name.</summary>
public static class PlayerAnimationDefs
{
    /// <summary>
    /// Push and Pull are 3 and 4 here, as in the state paths ID_HAND_ANIMATION3 and
    /// ID_HAND_ANIMATION4.
    /// </summary>
    public enum FPVHandAnimation
    {
        None = 0,
        LeftHandQuickOpen = 1,
        LeftHandCloseThenOpen = 2,
        LeftHandPush = 3,
        LeftHandPull = 4,
        LeftHandQuickClose = 5,
        LeftHandXXX = 6,
    }

    public enum MeleeSmallType
    {
        None = 0,
        Knife = 1,
    }

    /// <summary>
    /// The numbers have gaps, so a new member needs its own written out: without one, it would take
    /// 4 after MaskEquip.
    /// </summary>
    public enum POI
    {
        None = 0,
        UsingTarget = 1,
        MaskEquip = 3,
        CarryingBag = 10,
    }

    /// <summary>
    /// Each weapon has an up, a right and a left swing, in rising order, but the numbers of
    /// different weapons interleave: the pickaxe has 6, 8 and 10, the knife 9, 12 and 15. A range
    /// test from 6 to 10 would therefore catch UpKnife too, so compare with the members themselves.
    /// </summary>
    public enum MeleeBigType
    {
        None = 0,
        UpKatana = 3,
        RightKatana = 4,
        LeftKatana = 5,
        UpPickaxe = 6,
        RightPickaxe = 8,
        UpKnife = 9,
        LeftPickaxe = 10,
        RightKnife = 12,
        UpBoxer = 13,
        LeftKnife = 15,
        RightBoxer = 16,
        LeftBoxer = 20,
    }

    /// <summary>How a weapon is aimed.</summary>
    public static WeaponDefs.WeaponTypeCategory GetAimCategory(WeaponDefs.WeaponID inWeaponID)
    {
        // An indexer would throw for an id that is not in the table; here the miss is logged and
        // callers get None, which they must be ready for.
        if (WeaponDefs.m_WeaponTypeMap.TryGetValue(inWeaponID, out var category))
        {
            return category;
        }

        Application.Current.Log.Error($"Invalid WeaponID: {inWeaponID}");
        return WeaponDefs.WeaponTypeCategory.None;
    }

    /// <summary>
    /// The text has to match the graph, not the constant's name, and the two often differ:
    /// KEY_INTERRUPT_RELOADING is "Full" and KEY_HAND_ANIMATION is "Ability".
    /// </summary>
    public static class Parameters
    {
        public const string KEY_LOCOMOTION = "Locomotion";
        public const string KEY_WALK = "Walk";
        public const string KEY_RUN = "Run";
        public const string KEY_DEATH = "Death";
        public const string KEY_SPEED = "Speed";
        public const string KEY_DIRECTION = "Direction";
        /// <summary>
        /// Big weapons go by "Chop" and small ones by "Melee"; KEY_MELEE_HANDLING is
        /// "Chop_Handling" and so shares its word with the big ones.
        /// </summary>
        public const string KEY_MELEE_ATTACK_BIG_WEAPON = "Chop";
        public const string KEY_MELEE_ATTACK_SMALL_WEAPON = "Melee";
        public const string KEY_SHOOT = "Shoot";
        public const string KEY_RELOAD = "Reload";
        public const string KEY_INTERRUPT_RELOADING = "Full";
        public const string KEY_AIM = "Aim";
        public const string KEY_CROUCH = "Crouch";
        public const string KEY_HOLSTER = "Holster";
        public const string KEY_HOLSTER_SPEED = "Holster_Speed";
        public const string KEY_WEAPON_TYPE = "Weapon_Type";
        public const string KEY_SMALL_WEAPON = "Pistols";
        public const string KEY_BIG_WEAPON = "Rifles";
        public const string KEY_CAMERA_SCENE_FOV = "CameraSceneFOV";
        public const string KEY_CAMERA_WEAPON_FOV = "CameraWeaponFOV";
        public const string KEY_AIM_HANDLING = "Aim_Handling";
        public const string KEY_SHOOT_HANDLING = "Shoot_Handling";
        public const string KEY_MELEE_HANDLING = "Chop_Handling";
        public const string KEY_STEADY_AIM = "Steady_Aim";
        public const string KEY_HAND_ANIMATION = "Ability";
    }

    /// <summary>Whole paths: the layer, perhaps a group in it, and the state.</summary>
    public static class States
    {
        /// <summary>
        /// Here the layer is "Actions", the group "Shoot Tree" and the state "Shoot"; ID_HOLSTER
        /// below has no group. Spaces and underscores are part of the names.
        /// </summary>
        public const string ID_SHOOT = "Actions.Shoot Tree.Shoot";
        public const string ID_RELOAD = "Actions.Reload Tree.Reload_empty";
        public const string ID_RELOAD_IN = "Actions.Reload Tree.ReloadIn";
        public const string ID_RELOAD_OUT = "Actions.Reload Tree.ReloadOut";
        public const string ID_AIM_IN = "Actions.Aim In Tree";
        public const string ID_AIM_IDLE = "Actions.Aim Idle";
        public const string ID_HOLSTER = "Actions.Holster";
        public const string ID_TO_AIM_SHOTGUN = "UpperBody.To_Aim_Weapon_Type.To_Aim_Shotguns";
        public const string ID_TO_AIM_RIFLE = "UpperBody.To_Aim_Weapon_Type.To_Aim_Rifles";
        /// <summary>
        /// The path says Colts on the way into aiming and Revolvers on the way out, so one cannot
        /// be made from the other by swapping To and From.
        /// </summary>
        public const string ID_TO_AIM_REVOLVER = "UpperBody.To_Aim_Weapon_Type.To_Aim_Colts";
        public const string ID_TO_AIM_PISTOL = "UpperBody.To_Aim_Weapon_Type.To_Aim_Pistols";
        public const string ID_TO_AIM_BOW = "UpperBody.To_Aim_Weapon_Type.To_Aim_Bow";
        public const string ID_TO_AIM_CROSSBOW = "UpperBody.To_Aim_Weapon_Type.To_Aim_Crossbow";
        public const string ID_TO_AIM_HEAVY = "UpperBody.To_Aim_Weapon_Type.To_Aim_Heavy";
        public const string ID_TO_NO_IRONSIGHT = "UpperBody.To_Aim_Weapon_Type.To_Aim_NoIronSight";
        /// <summary>
        /// The ways out of aiming mirror the eight ways in above, in the same order.
        /// </summary>
        public const string ID_FROM_AIM_SHOTGUN = "UpperBody.From_Aim_Weapon_Type.From_Aim_Shotguns";
        public const string ID_FROM_AIM_RIFLE = "UpperBody.From_Aim_Weapon_Type.From_Aim_Rifles";
        public const string ID_FROM_AIM_REVOLVER = "UpperBody.From_Aim_Weapon_Type.From_Aim_Revolvers";
        public const string ID_FROM_AIM_PISTOL = "UpperBody.From_Aim_Weapon_Type.From_Aim_Pistols";
        public const string ID_FROM_AIM_BOW = "UpperBody.From_Aim_Weapon_Type.From_Aim_Bow";
        public const string ID_FROM_AIM_CROSSBOW = "UpperBody.From_Aim_Weapon_Type.From_Aim_Crossbow";
        public const string ID_FROM_AIM_HEAVY = "UpperBody.From_Aim_Weapon_Type.From_Aim_Heavy";
        public const string ID_FROM_NO_IRONSIGHT = "UpperBody.From_Aim_Weapon_Type.From_Aim_NoIronSight";
        public const string ID_MELEE_BIG_LEFT = "Actions.Chop_Left_Katana_01";
        public const string ID_MELEE_BIG_RIGHT = "Actions.Chop_Right_Katana_01";
        /// <summary>
        /// The up swing is split into a start and an end, so a test for it must look at both
        /// states, where left and right need one each.
        /// </summary>
        public const string ID_MELEE_BIG_UP_STARTED = "Actions.Chop_Front_Katana_01_Start";
        public const string ID_MELEE_BIG_UP_ENDED = "Actions.Chop_Front_Katana_01_End";
        /// <summary>
        /// Lies in the base layer, unlike the big swings in Actions.
        /// </summary>
        public const string ID_MELEE_SMALL_KNIFE = "Base Layer.Mele_Knife_01";
        public const string ID_HAND_ANIMATION1 = "Actions.Ability_SlowTime";
        public const string ID_HAND_ANIMATION2 = "Actions.Ability_Devastation";
        public const string ID_HAND_ANIMATION3 = "Actions.Ability_Push";
        public const string ID_HAND_ANIMATION4 = "Actions.Ability_Pull";
        public const string ID_HAND_ANIMATION5 = "Actions.Ability_Teleport";
        public const string ID_HAND_ANIMATION6 = "Actions.Ability_CloseHand";
        /// <summary>
        /// This second set differs from the first only by a space and a 0 at the end. They are
        /// states of their own, so a test against the first set misses them.
        /// </summary>
        public const string ID_HAND_ANIMATION1_0 = "Actions.Ability_SlowTime 0";
        public const string ID_HAND_ANIMATION2_0 = "Actions.Ability_Devastation 0";
        public const string ID_HAND_ANIMATION3_0 = "Actions.Ability_Push 0";
        public const string ID_HAND_ANIMATION4_0 = "Actions.Ability_Pull 0";
        public const string ID_HAND_ANIMATION5_0 = "Actions.Ability_Teleport 0";
        public const string ID_HAND_ANIMATION6_0 = "Actions.Ability_CloseHand 0";
        /// <summary>
        /// The only path here that is in Aim_Layer.
        /// </summary>
        public const string ID_WEAPON_MICROROTATIONS_AIM = "Aim_Layer.Microrotations Aim";
    }
}
