using System.Diagnostics.CodeAnalysis;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>What tasks set directly, for one interval.</summary>
public record struct AiAgentOutput(bool Crouching, bool Prone);

/// <summary>One interval's slots. The first task to claim one has it, and has to claim it again in the next.</summary>
public sealed class AiAgentResources
{
    private AiAgentOutput _directOutput;
    private AiMoveRequest? _moveRequest;
    private AiShootingRequest? _shootingRequest;
    private AiReloadRequest? _aiReloadRequest;
    private AiInteractionRequest? _aiInteractionRequest;
    private CharacterStateChangeRequest? _aiStateChangeRequest;

    public bool TrySetMovementRequest(AiMoveRequest request) => Claim(ref _moveRequest, request);

    public bool TrySetShootingRequest(AiShootingRequest request) => Claim(ref _shootingRequest, request);

    public bool TrySetReloadRequest(AiReloadRequest request) => Claim(ref _aiReloadRequest, request);

    public bool TrySetInteractionRequest(AiInteractionRequest request) => Claim(ref _aiInteractionRequest, request);

    public bool TrySetStateChangeRequest(CharacterStateChangeRequest request) =>
        Claim(ref _aiStateChangeRequest, request);

    public bool TryGetMovementRequest([NotNullWhen(true)] out AiMoveRequest? request) =>
        (request = _moveRequest) is not null;

    public bool TryGetShootingRequest([NotNullWhen(true)] out AiShootingRequest? request) =>
        (request = _shootingRequest) is not null;

    public AiMoveRequest? GetMovementRequest() => _moveRequest;

    public AiShootingRequest? GetShootingRequest() => _shootingRequest;

    public AiReloadRequest? GetReloadRequest() => _aiReloadRequest;

    public AiInteractionRequest? GetInteractionRequest() => _aiInteractionRequest;

    public CharacterStateChangeRequest? GetStateChangeRequest() => _aiStateChangeRequest;

    public ref AiAgentOutput GetDirectOutput() => ref _directOutput;

    public void Clear()
    {
        _directOutput = default;
        (_moveRequest, _shootingRequest) = (null, null);
        (_aiReloadRequest, _aiInteractionRequest, _aiStateChangeRequest) = (null, null, null);
    }

    private static bool Claim<T>(ref T? slot, T request)
        where T : AiRequest
    {
        var isFree = slot is null;
        slot ??= request;
        return isFree;
    }
}
