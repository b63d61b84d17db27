using Engine.Content;
using Engine.Net;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Takes the characters of a <see cref="TestNPCSpawner"/> through the animations of all states, on every peer.</summary>
public sealed partial class TestAnimationCycler : NetworkBehaviour, ITestSpawnCallback
{
    private static readonly CharacterState[] States = Enum.GetValues<CharacterState>();

    [Serialized]
    internal Text? _text;

    private int _currentStateIndex;
    private int _evaluatedSpawnCount;

    [Networked(nameof(ShowState))]
    public partial CharacterState CurrentState { get; private set; }

    [Networked(nameof(AddAnimators), Capacity = 32)]
    public partial NetworkList<NetworkId> SpawnedIds { get; }

    public void NextState()
    {
        _currentStateIndex = (_currentStateIndex + 1) % States.Length;
        CurrentState = States[_currentStateIndex];
    }

    public void OnTestSpawn(NetworkObject spawned) => SpawnedIds.Add(spawned.Id);

    private void ShowState() => _text?.Value = $"{CurrentState}";

    private void AddAnimators()
    {
        for (; _evaluatedSpawnCount < SpawnedIds.Count; _evaluatedSpawnCount++)
        {
            var character = Runner.FindBehaviour<CharacterMovement>(SpawnedIds[_evaluatedSpawnCount]);
            character?.SceneObject.Add(new TestCharacterAnimator { StateProxy = this });
        }
    }
}
