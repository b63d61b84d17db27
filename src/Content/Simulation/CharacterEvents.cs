using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;

namespace Content.Simulation;

/// <summary>What lets scores and objectives count a character's deeds.</summary>
internal static class CharacterEvents
{
    /// <summary>Any <see cref="IProvideMetaData"/> on the character is asked by all of his invokers.</summary>
    public static void AddTo(SceneObject character)
    {
        character.Add<CharacterEventPublisher>();
        character.Add<GameEventRoot>();
        character.Add<MetaDataRoot>();
        character.Add(
            new CharacterGameEvents
            {
                _killsEventInvoker = Invoker(GenericGameEventVariant.Kills),
                _weaponSwapEventInvoker = Invoker(GenericGameEventVariant.WeaponSwap),
                _abilityCastEventInvoker = Invoker(GenericGameEventVariant.UseAbility),
            }
        );

        GenericGameEventInvoker Invoker(GenericGameEventVariant variant) =>
            character.Add(new GenericGameEventInvoker { _genericGameEventVariant = variant });
    }
}
