namespace Backend;

/// <summary>The request of an operation that answers <typeparamref name="TResult"/>; it bears an <see cref="OperationAttribute"/>.</summary>
public interface IRequest<TResult>
    where TResult : class;

/// <summary>The answer of an operation that has nothing to say but that it succeeded.</summary>
public sealed class EmptyResult;
