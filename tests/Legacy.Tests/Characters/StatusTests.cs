/*
 * Checks how a RangeTarget spreads damage over its ESP, SP and HP, first with direct DoDamage
 * calls and then in a built ShootingRange corner whose gun fires as time passes. Both tests end
 * with the target restored after its death.
 */
using Legacy.Arcade;
using static Legacy.Characters.DestructionDefs;

namespace Legacy.Tests.Characters;

public sealed class StatusTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly RangeTarget _target;

    /// <summary>
    /// The values are set in the initialiser, before Add receives the target, so it never joins the
    /// scene without them.
    /// </summary>
    public StatusTests() =>
        _target = _test
            .Create()
            .Add(
                new RangeTarget
                {
                    m_SP = 20,
                    m_ESP = 10,
                    _sign = _test.Create().Add<Sign>(),
                }
            );

    private (float, float, float) State => (_target.ActualESP, _target.ActualSP, _target.ActualHP);

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Shields_take_the_damage_first_but_for_the_kind_that_shreds_them()
    {
        void Hit(float damage, DamageType type = DamageType.ShotBig) => _target.DoDamage(damage, type, null, false);

        // ESP absorbs 10 and SP the other 15, leaving 5 of its 20.
        Hit(25);
        State.ShouldBe((0, 5, 100));
        Hit(30, DamageType.ArmorShredding);
        State.ShouldBe((0, 5, 70));
        Hit(40);
        State.ShouldBe((0, 0, 35));
        // HP may fall below zero, 35 - 40 = -5, but the sign stops at 0.
        Hit(40);
        (_target.IsDeath, _target.ActualHP, _target._sign.Text).ShouldBe((true, -5, "0"));
        // Restart refills SP and HP but leaves ESP at 0.
        _target.Restart();
        (_target.IsDeath, State).ShouldBe((false, (0, 20, 100)));
    }

    [Fact]
    public void The_gun_of_the_arcade_wears_its_plate_down()
    {
        var corner = _test.Application.Scenes.Active.Add(Corner.Of(ShootingRange.SteelPlate).Build());
        var plate = corner.GetInChildren<RangeTarget>()!;
        _test.Pass(2);
        (plate.ActualSP, plate.ActualHP).ShouldBe((0, 60));
        _test.StepUntil(() => plate.IsDeath);
        _test.StepUntil(() => !plate.IsDeath);
        plate._sign.Text.ShouldBe("100");
    }
}
