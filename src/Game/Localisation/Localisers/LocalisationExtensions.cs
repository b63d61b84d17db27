/*
 * Offers the short ways to turn a key into a localiser. Plain arguments lead to a StaticLocaliser,
 * which changes only with the language, and reactive ones to a DynamicLocaliser, which also
 * follows its properties. The same set exists for LocalisationKey, for string and for a reactive
 * key. The first two reach the reactive form by wrapping their key in a property through Fixed.
 */
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Makes localisers of keys. An argument that is a key itself is written as its text.</summary>
public static class LocalisationExtensions
{
    extension(LocalisationKey key)
    {
        public ILocaliser Localise() => new StaticLocaliser(key);

        // The argument is captured now and formatted again at each render, so a later value needs
        // a new localiser or the reactive form.
        public ILocaliser LocaliseFormat<T0>(T0 arg0) => new StaticLocaliser<T0>(key, arg0);

        public ILocaliser LocaliseFormat<T0, T1>(T0 arg0, T1 arg1) => new StaticLocaliser<T0, T1>(key, arg0, arg1);

        public ILocaliser LocaliseFormat<T0, T1, T2>(T0 arg0, T1 arg1, T2 arg2) =>
            new StaticLocaliser<T0, T1, T2>(key, arg0, arg1, arg2);

        // The wrapped key gives its value but does not change, so in practice only the argument
        // and the language cause a new render.
        public ILocaliser LocaliseFormatReactive<T0>(IReadOnlyReactiveProperty<T0> arg0) =>
            Fixed(key).LocaliseFormatReactive(arg0);

        public ILocaliser LocaliseFormatReactive<T0, T1>(
            IReadOnlyReactiveProperty<T0> arg0,
            IReadOnlyReactiveProperty<T1> arg1
        ) => Fixed(key).LocaliseFormatReactive(arg0, arg1);

        public ILocaliser LocaliseFormatReactive<T0, T1, T2>(
            IReadOnlyReactiveProperty<T0> arg0,
            IReadOnlyReactiveProperty<T1> arg1,
            IReadOnlyReactiveProperty<T2> arg2
        ) => Fixed(key).LocaliseFormatReactive(arg0, arg1, arg2);
    }

    /// <summary>
    /// Repeated for string because the implicit conversion to LocalisationKey is not considered for
    /// the receiver of an extension method. Inside, the string converts when it is passed on, so a
    /// change to one block usually belongs in the other as well.
    /// </summary>
    extension(string key)
    {
        public ILocaliser Localise() => new StaticLocaliser(key);

        public ILocaliser LocaliseFormat<T0>(T0 arg0) => new StaticLocaliser<T0>(key, arg0);

        public ILocaliser LocaliseFormat<T0, T1>(T0 arg0, T1 arg1) => new StaticLocaliser<T0, T1>(key, arg0, arg1);

        public ILocaliser LocaliseFormat<T0, T1, T2>(T0 arg0, T1 arg1, T2 arg2) =>
            new StaticLocaliser<T0, T1, T2>(key, arg0, arg1, arg2);

        public ILocaliser LocaliseFormatReactive<T0>(IReadOnlyReactiveProperty<T0> arg0) =>
            Fixed(key).LocaliseFormatReactive(arg0);

        public ILocaliser LocaliseFormatReactive<T0, T1>(
            IReadOnlyReactiveProperty<T0> arg0,
            IReadOnlyReactiveProperty<T1> arg1
        ) => Fixed(key).LocaliseFormatReactive(arg0, arg1);

        public ILocaliser LocaliseFormatReactive<T0, T1, T2>(
            IReadOnlyReactiveProperty<T0> arg0,
            IReadOnlyReactiveProperty<T1> arg1,
            IReadOnlyReactiveProperty<T2> arg2
        ) => Fixed(key).LocaliseFormatReactive(arg0, arg1, arg2);
    }

    /// <summary>
    /// Here the key itself may change, for instance from one status message to another, and the
    /// text is then written anew with the current arguments.
    /// </summary>
    extension(IReadOnlyReactiveProperty<LocalisationKey> key)
    {
        public ILocaliser LocaliseReactive() => new DynamicLocaliser(key);

        public ILocaliser LocaliseFormatReactive<T0>(IReadOnlyReactiveProperty<T0> arg0) =>
            new DynamicLocaliser<T0>(key, arg0);

        public ILocaliser LocaliseFormatReactive<T0, T1>(
            IReadOnlyReactiveProperty<T0> arg0,
            IReadOnlyReactiveProperty<T1> arg1
        ) => new DynamicLocaliser<T0, T1>(key, arg0, arg1);

        public ILocaliser LocaliseFormatReactive<T0, T1, T2>(
            IReadOnlyReactiveProperty<T0> arg0,
            IReadOnlyReactiveProperty<T1> arg1,
            IReadOnlyReactiveProperty<T2> arg2
        ) => new DynamicLocaliser<T0, T1, T2>(key, arg0, arg1, arg2);
    }

    /// <summary>
    /// Only the localiser made from it gets hold of this property, through a read-only interface,
    /// so the key stays as given.
    /// </summary>
    private static ReactiveProperty<LocalisationKey> Fixed(LocalisationKey key) => new(key);
}
