namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public enum FootStepType
{
    Step = 0,
    Land = 1,
}

public readonly record struct Footstep(FootStepType StepType);
