using Engine.Physics;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Characters;

internal static class CharacterParts
{
    extension(CharacterStateMachine character)
    {
        public Kit Kit => character.SceneObject.Require<Kit>();
        public Puppet Puppet => character.SceneObject.Require<Puppet>();
        public CharacterStance Stance => character._characterStance;
        public CharacterMovement Movement => character._characterMovement;
        public CharacterController Controller => character._characterMovement._kcc;
        public Vector3 Feet => character.Controller.FixedData.Position;
        public float Speed => character.Controller.FixedData.RealVelocity.Length();

        public NetworkCharacterInput Served
        {
            get
            {
                character._characterInput.TryGetInput(out var input);
                return input;
            }
        }
    }
}
