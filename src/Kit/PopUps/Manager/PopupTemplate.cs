namespace Nimbara.UI.PopUps;

/// <summary>A kind of pop-up, and how it is built.</summary>
/// <param name="TemplateType">By which it is asked for.</param>
/// <param name="TemplatePrefab">Builds it; its root carries a <see cref="PopupDisplay"/>.</param>
public sealed record PopupTemplate(PopupTemplateType TemplateType, Func<Element> TemplatePrefab)
{
    /// <summary>
    /// Finds in a request what the pop-up shows, and returns how to hand it over.
    /// Null when the request does not bring it: then there is nothing to show.
    /// </summary>
    public Func<PopupShowEvent, Action<Element>?> Read { get; private init; } = static _ => static _ => { };

    /// <summary>A pop-up that shows data.</summary>
    /// <param name="type">By which it is asked for.</param>
    /// <param name="prefab">Builds it; the view stands on its root.</param>
    /// <param name="bind">Gives the view what it shows.</param>
    /// <param name="isOptional">Without data it is shown as it was built.</param>
    public static PopupTemplate For<TView, TData>(PopupTemplateType type, Func<Element> prefab, Action<TView, TData> bind, bool isOptional = false)
        where TView : Component => new(type, prefab)
        {
            Read = request => request is PopupShowEvent<TData> { PopupData.Data: { } data }
                ? popup => bind(popup.Get<TView>() ?? throw new InvalidOperationException($"{type} has no {typeof(TView).Name}."), data)
                : isOptional ? static _ => { } : null,
        };
}
