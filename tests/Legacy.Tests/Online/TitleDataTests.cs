using Engine.Async;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Online.Titles;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Tests.Online;

public sealed class TitleDataTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Characters_learn_what_they_are_best_at()
    {
        Run(PlayFabCharacterInfoSync.SyncCharacterInfo(), null);
        PlayFabCharacterInfo.Instance.m_SuccessfullyLoaded.ShouldBeTrue();
        AbilityDefs.GetPassiveAbilityInfo(PlayerCharacter.Isolde)!.m_Type.ShouldBe(PassiveAbilityType.FinalStand);

        Run(
            PlayFabCharacterInfoSync.SyncCharacterInfo(),
            """
            [ 7, { "Name": "  Tavrin ", "PreferredWeapon": "SMG", "PreferredAbility": "anarchist", "PreferredAbilityValue": "25", "DamageMultiplier": 1.5 },
              { "Name": "benvar", "PreferredWeapon": "rifle", "PreferredAbility": "Sprint" },
              { "Name": "pemmer", "PreferredWeapon": "shotgun", "PreferredAbility": "vampire" } ]
            """
        );
        var weapon = WeaponDefs.GetPreferredWeaponInfo(PlayerCharacter.Tavrin)!;
        (weapon.m_WeaponClass, weapon.m_WeaponDamageMultiplier).ShouldBe((WeaponDefs.WeaponClass.Unknown, 1.5f));
        var ability = AbilityDefs.GetPassiveAbilityInfo(PlayerCharacter.Tavrin)!;
        (ability.m_Type, ability.m_Value).ShouldBe((PassiveAbilityType.Firebrand, 0.25f));
        AbilityDefs.GetPassiveAbilityInfo(PlayerCharacter.Benvar)!.m_Type.ShouldBe(PassiveAbilityType.None);
    }

    [Theory]
    [InlineData("down")]
    [InlineData("no json")]
    [InlineData("{}")]
    public void A_backend_that_fails_takes_nothing_away(string answer)
    {
        Run(PlayFabCharacterInfoSync.SyncCharacterInfo(), answer);
        PlayFabCharacterInfo.Instance.m_SuccessfullyLoaded.ShouldBeFalse();
        WeaponDefs.GetPreferredWeaponInfo(PlayerCharacter.Ithel).ShouldNotBeNull();
    }

    [Theory]
    [InlineData("""[{"Level":20}]""", 20, 0, true)]
    [InlineData("""[{"Level":"2.5","HP":"150"}]""", 2, 150, true)]
    [InlineData("""[{"HP":150}]""", 14, 200, false)]
    [InlineData("[]", 14, 200, false)]
    public void Base_values_need_a_level(string answer, int level, int hp, bool isLoaded)
    {
        Run(PlayFabBaseCharDataSync.SyncBaseCharData(), answer);
        var data = PlayFabBaseCharData.Instance;
        (data.m_Level, data.m_Hp, data.m_SuccessfullyLoaded).ShouldBe((level, hp, isLoaded));
    }

    private void Run(IEnumerable<Wait> routine, string? answer)
    {
        if (answer is not null)
        {
            TitleData.Current.Fetch = () =>
                answer == "down"
                    ? Task.FromException<IReadOnlyDictionary<string, string>>(new TimeoutException())
                    : Task.FromResult<IReadOnlyDictionary<string, string>>(
                        new Dictionary<string, string>
                        {
                            ["BaseCharData"] = answer,
                            ["PreferredCharWeaponsAndPassiveAbilities"] = answer,
                        }
                    );
        }

        var running = _test.Create("Runner").Add<PlayFabCharacterInfoSyncComponent>().StartRoutine(routine);
        _test.StepUntil(() => !running.IsRunning);
    }
}
