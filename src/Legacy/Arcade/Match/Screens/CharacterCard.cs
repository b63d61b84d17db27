/*
 * Draws one character as a card that can be pressed. Build makes the box, its texts and its button
 * once, and Show fills them again whenever the character, the owner or the turn may have changed.
 * A press raises Chosen without saying which card it was, so whoever subscribes has to know the
 * place of the card.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Texts;
using Legacy.Ui;
using static Legacy.Characters.PlayerDefs;
using static Legacy.Settings.ActionControlType;

namespace Legacy.Arcade.Match;

/// <summary>A character to choose: the weapons, the abilities, and what they do best.</summary>
internal sealed class CharacterCard : Component
{
    [Serialized]
    internal Text _name = null!;

    [Serialized]
    internal Text _lines = null!;

    [Serialized]
    internal Image _plate = null!;

    /// <summary>
    /// Made by the first Show and kept, so later calls reuse the same manager.
    /// </summary>
    private AbilityManager? _abilities;

    public event Action? Chosen;

    public static CharacterCard Build(SceneObject parent, Vector2 offset)
    {
        var box = ArcadeMenu.AddBox(parent, "Card", Anchor.Center, new(370, 500), offset, ArcadeMenu.Panel);
        var plate = box.Get<Image>()!;
        plate.RaycastTarget = true;
        var lines = ArcadeMenu.AddText(box, "", 23, insets: new Insets(26, 110, 20, 20));
        (lines.Alignment, lines.Wraps) = (Anchor.TopLeft, true);
        // The name gets 500 - 24 - 410 = 66 units of the height, and the lines start at 110, below
        // it.
        var card = box.Add(
            new CharacterCard
            {
                _plate = plate,
                _name = ArcadeMenu.AddText(box, "", 38, ColorDefs.SafeGold, new Insets(20, 24, 20, 410)),
                _lines = lines,
            }
        );
        // Chosen is read at the moment of the press, so handlers added after Build are called too,
        // and without any the press does nothing.
        box.Add(new Button()).Pressed += () => card.Chosen?.Invoke();
        return card;
    }

    /// <param name="number">The key that chooses it.</param>
    /// <param name="character">Whom it shows.</param>
    /// <param name="owner">Who has chosen them; null if they are free.</param>
    /// <param name="isOnOffer">Whether it is this player's turn.</param>
    public void Show(int number, PlayerCharacter character, string? owner, bool isOnOffer)
    {
        var (loadout, talent) = (Loadout.Of(character), AbilityDefs.GetPassiveAbilityInfo(character));
        _abilities ??= new AbilityManager();
        // First throws if no ability belongs to the character, so whoever is shown needs one in
        // the manager.
        var own = _abilities.Abilities.First(ability => ability.AbilityCharacter == character);
        _name.Value = $"{number}  {GetName(character)}";
        // A missing talent or owner gives an empty line instead of none, which keeps the order of
        // lines the same for all characters. A talent of 0.15 reads as 15 percent.
        _lines.Value = string.Join(
            '\n',
            WeaponDefs.GetName(loadout.Big),
            WeaponDefs.GetName(loadout.Small),
            WeaponDefs.GetName(loadout.Thrown),
            "",
            $"{ArcadeEyes.KeyOf(SpecialAbility)}  {own.LocalizedName}",
            $"{ArcadeEyes.KeyOf(SpecialAbility2)}  {_abilities.GetAbility(loadout.Ability)!.LocalizedName}",
            "",
            talent is null ? "" : $"{TextBase.GetRaw($"Talent_{talent.m_Type}")}  +{talent.m_Value:P0}",
            ItemFactory.Armors.GetArmorDescription(loadout.Armor).LocalizedName,
            "",
            owner ?? ""
        );
        _plate.Color = owner is null && isOnOffer ? Color.White : Color.White.WithAlpha(0.6f);
    }
}
