namespace Trelvane.SkyOcclusion;

/// <summary>What a picture holds of the sky.</summary>
/// <param name="avgColour">Of the pixels that are sky; without meaning when there are none.</param>
/// <param name="validPxls">How many are.</param>
/// <param name="psky">How likely the picture is to show clear sky,</param>
/// <param name="pcloud">and clouds.</param>
public readonly record struct MaskProbResult(Color avgColour, int validPxls, float psky, float pcloud);
