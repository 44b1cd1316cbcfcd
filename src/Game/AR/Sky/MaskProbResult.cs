namespace Trelvane.SkyOcclusion;

/// <summary>How much sky there is in a picture.</summary>
/// <param name="avgColour">The average colour of the sky's pixels. Meaningless if there are none.</param>
/// <param name="validPxls">The number of the sky's pixels.</param>
/// <param name="psky">How likely the picture is to show clear sky.</param>
/// <param name="pcloud">How likely the picture is to show clouds.</param>
public readonly record struct MaskProbResult(Color avgColour, int validPxls, float psky, float pcloud);
