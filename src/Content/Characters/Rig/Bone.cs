namespace Content.Characters;

/// <summary>The bones of one side of the body, in the order in which they stand in the skeleton.</summary>
internal enum Limb
{
    Clavicle,
    UpperArm,
    Forearm,

    /// <summary>Turns with the hand inside the sleeve.</summary>
    Wrist,
    Hand,
    Thigh,
    Shin,
    Foot,
    Toes,

    /// <summary>The first of three bones for each of five fingers, from the thumb on.</summary>
    Fingers,
}

/// <summary>The numbers of the bones that every figure has. A side is 1 for right and -1 for left.</summary>
internal static class Bone
{
    public const int Hips = 0;
    public const int Spine = 1;
    public const int Chest = 2;
    public const int Neck = 3;
    public const int Head = 4;
    public const int Firearm = 5;
    public const int Count = FirstOfSides + 2 * PerSide;

    public const int Right = 1;
    public const int Left = -1;

    private const int FirstOfSides = 6;
    private const int PerSide = (int)Limb.Fingers + 3 * HandBones.Fingers;

    public static IEnumerable<int> Sides => [Right, Left];

    public static int Of(int side, Limb limb) => FirstOfSides + (side == Right ? 0 : PerSide) + (int)limb;

    public static int Of(int side, int finger, int joint) => Of(side, Limb.Fingers) + 3 * finger + joint;
}
