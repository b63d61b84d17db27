/*
 * Shows one character's equipment after another on a rack. ArmourRack builds the rack and its two
 * signs, ServeAll picks the characters in turn, and Dress remembers the current one and calls
 * OnLocalize, which sets everything that can be seen. Because the character is remembered, a
 * change of language redraws the same one.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Arcade.Match;
using Legacy.Items;
using Legacy.Texts;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade;

/// <summary>Where characters dress: one after the other tries on armour, a mask and gloves.</summary>
public sealed class Wardrobe : Component, ILocalized
{
    private const float SecondsForEach = 3;

    [Serialized]
    internal Sign _name = null!;

    [Serialized]
    internal Sign _numbers = null!;

    /// <summary>Heavier armour has more of them.</summary>
    [Serialized]
    internal SceneObject[] _plates = [];

    /// <summary>Bears the name of the hands that are in them.</summary>
    [Serialized]
    internal SceneObject _gloves = null!;

    /// <summary>
    /// Has a value from the start, so OnLocalize can run before the first Dress.
    /// </summary>
    private PlayerCharacter _customer = PlayerCharacter.Tavrin;

    [Corner(x: 24, z: 7.1f)]
    public static void ArmourRack(SceneObject corner)
    {
        corner.AddBox("WorkbenchBoard", new(1.1f, 1.6f, 0.2f), new(1.5f, 1.5f, 0.06f), 0x30404A);
        corner.AddBox("RackPole", new(0, 0.7f, 0), new(0.06f, 1.4f, 0.06f), 0x8A97A0);
        corner.AddBox("RackFoot", new(0, 0.03f, 0), new(0.5f, 0.06f, 0.5f), 0x343C44);
        corner.AddBox("RackCoat", new(0, 1.15f, 0), new(0.52f, 0.6f, 0.24f), 0x3A3264);
        corner.AddBox("RackMask", new(0, 1.62f, 0), new(0.24f, 0.3f, 0.2f), 0xE8E4DC);
        corner.AddBox("RackEyes", new(0, 1.66f, -0.105f), new(0.16f, 0.04f, 0.01f), 0x08090A);
        var gloves = corner.AddChild("Gloves");
        gloves.AddBox("RackGlove", new(-0.34f, 0.95f, 0), new(0.1f, 0.2f, 0.12f), 0x6A4A30);
        gloves.AddBox("RackGlove", new(0.34f, 0.95f, 0), new(0.1f, 0.2f, 0.12f), 0x6A4A30);
        // The plates run from the bottom up, and OnLocalize relies on that order to fill the chest
        // upwards. The query is lazy and makes its boxes when the spread below runs through it
        // once.
        var plates = Enumerable
            .Range(0, 5)
            .Select(i =>
                corner.AddBox("RackPlate", new(0, 0.93f + 0.11f * i, -0.14f), new(0.44f, 0.09f, 0.05f), 0x8A97A0)
            );
        corner.Add(
            new Wardrobe
            {
                _name = corner.AddSign("", new(1.1f, 2.15f, 0.15f), 0.1f, 0xFFD24A),
                _numbers = corner.AddSign("", new(1.1f, 1.55f, 0.15f), 0.055f, 0xD0E8FF),
                _gloves = gloves,
                _plates = [.. plates.Select(plate => plate.SceneObject)],
            }
        );
    }

    public void Dress(PlayerCharacter character)
    {
        _customer = character;
        OnLocalize();
    }

    /// <summary>
    /// Looks up the loadout and the armour anew at each call and derives names, numbers, gloves and
    /// plates from them, so no part can lag behind the others.
    /// </summary>
    public void OnLocalize()
    {
        const float ArmourPerPlate = 35;
        var loadout = Loadout.Of(_customer);
        var armour = ItemFactory.Armors.GetArmorDescription(loadout.Armor);
        _gloves.Name = HandsDefs.GetHandsForCharacter(_customer, HandsDefs.HandsType.Jacket);
        _name.Text = GetName(_customer);
        // P0 multiplies by 100, so m_Speed is a share of the full pace: 0.9 is shown as 90
        // percent.
        _numbers.Text =
            $"{armour.LocalizedName}\n{TextBase.GetRaw("Arcade_ArmourMax")} {armour.m_ArmorMax:0}\n"
            + $"{TextBase.GetRaw("Arcade_Pace")} {armour.m_Speed:P0}\n{MaskDefs.GetName(loadout.Mask)}";
        for (var place = 0; place < _plates.Length; place++)
        {
            // A plate shows once the armour exceeds 35 times its place. Armour of 100 passes 0, 35
            // and 70 and shows three plates, 105 still shows three, and the fifth needs more than
            // 140. Armour of 0 shows none.
            _plates[place].IsActive = armour.m_ArmorMax > place * ArmourPerPlate;
        }
    }

    protected override void Start() => StartRoutine(ServeAll());

    private IEnumerable<Wait> ServeAll()
    {
        while (true)
        {
            // The routine waits only inside this loop, so it relies on Loadout.Characters having
            // at least one entry.
            foreach (var character in Loadout.Characters)
            {
                Dress(character);
                yield return Wait.Seconds(SecondsForEach);
            }
        }
    }
}
