/*
 * Sets up two boards, one for each side, and lists their characters with weapon class and talent.
 * The corner method creates the signs blank; Start then runs a routine that fetches the backend's
 * data if it isn't loaded yet and calls OnLocalize to write both lists. OnLocalize also implements
 * ILocalized, so the lists can be rewritten in another language.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Online.Titles;
using Legacy.Texts;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade;

/// <summary>Who plays for either side, with the weapon and the talent that the backend gives them.</summary>
public sealed class CharacterBoard : Component, ILocalized
{
    [Serialized]
    internal Sign _heisters = null!;

    [Serialized]
    internal Sign _enforcers = null!;

    [Corner(x: 7.2f, z: 15, yaw: 90)]
    public static void CharacterSelection(SceneObject corner)
    {
        // Returns only the lower, blank sign. The side's title above it is written once and not
        // kept.
        Sign Board(float x, string side, uint color)
        {
            corner.AddBox("PriceBoard", new(x, 1.9f, 0.1f), new(1.7f, 1.5f, 0.08f), 0x14121E);
            corner.AddSign(side, new(x, 2.45f, 0.05f), 0.1f, color);
            return corner.AddSign("", new(x, 1.82f, 0.05f), 0.044f, 0xE8F0FF);
        }

        corner.Add(
            new CharacterBoard
            {
                _heisters = Board(-0.9f, "HEISTERS", 0xFF5060),
                _enforcers = Board(0.9f, "ENFORCERS", 0x40A8FF),
            }
        );
    }

    public void OnLocalize()
    {
        // Each pair is the first and last of a range, so the order of the enum decides who is on
        // which board.
        _heisters.Text = Describe(PlayerCharacter.Tavrin, PlayerCharacter.Sarrow);
        _enforcers.Text = Describe(PlayerCharacter.Harrick, PlayerCharacter.Isolde);
    }

    protected override void Start() => StartRoutine(AskBackend());

    /// <summary>
    /// A character without weapon or talent information is left out, so the list may be short or
    /// empty. P0 shows 0.25 as 25 percent.
    /// </summary>
    private static string Describe(PlayerCharacter first, PlayerCharacter last) =>
        string.Join(
            '\n',
            from character in Enum.GetValues<PlayerCharacter>()
            where character >= first && character <= last
            let weapon = WeaponDefs.GetPreferredWeaponInfo(character)
            let talent = AbilityDefs.GetPassiveAbilityInfo(character)
            where weapon is not null && talent is not null
            select $"{GetName(character)}   {weapon.m_WeaponClass}   {talent.m_Type} {talent.m_Value:P0}"
        );

    private IEnumerable<Wait> AskBackend()
    {
        if (!PlayFabCharacterInfo.Instance.m_SuccessfullyLoaded)
        {
            yield return Wait.For(StartRoutine(PlayFabCharacterInfoSync.SyncCharacterInfo()));
        }

        // Runs whether or not a fetch was needed, and doesn't check how it ended.
        OnLocalize();
    }
}
