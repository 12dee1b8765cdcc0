/*
 * Shows one puzzle picture in a popup and lets the player export or share it. InitializeEx wires
 * the buttons, loads the sprite, sets the masks on its material, then scales the picture and
 * builds the frame around the final size. Missing pieces are hidden by material values alone, so
 * the texture that export and share read stays whole. The order matters: the layout depends on the
 * scaled size, and PICTURE needs the sprite to be loaded.
 */
using System.Numerics;
using Korvat.GUIEngine;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

public sealed record CollectablePuzzleModel(PuzzleData puzzleData) : IGUIModel
{
    /// <summary>
    /// Gives an empty puzzle with no title, picture or pieces. It counts as complete, because 0 of
    /// 0 pieces are collected.
    /// </summary>
    public CollectablePuzzleModel()
        : this(new PuzzleData()) { }
}

/// <summary>
/// Shows a puzzle with its missing pieces masked out, and exports or shares the whole picture. Both buttons look disabled until the puzzle
/// is complete, but always work.
/// </summary>
public class CollectablePuzzleController(CollectablePuzzleModel model)
    : GUIBaseScreenController<CollectablePuzzleModel, GUICollectablePuzzle>(model)
{
    private const float MarginPercent = 30;

    /// <summary>Keeps the frame and its buttons inside a wide window.</summary>
    private const float MaxPictureWidth = 960;

    private PuzzleData Puzzle => Model.puzzleData;
    /// <summary>
    /// Read on each use from the renderer, so it must not be called before InitializeEx has
    /// assigned the sprite.
    /// </summary>
    private Texture PICTURE => _gui.Pic.GetRenderer()!.Sprite!.Texture;

    public override Task OnClose(object? sender) => Respond(true);

    public void OnExport(object sender) => ImageExporter.ExportTexutre(PICTURE, Puzzle.Title, OnImageExported);

    /// <param name="error">Null after a successful export.</param>
    public void OnImageExported(string? error) =>
        TaskRunner.Run(
            _guiService.PopupMessage(error ?? _localizationService.Localize(LocalizationKeys.IMG_EXPORTED_DEVICE), needCloseButton: true)
        );

    /// <summary>
    /// The local time in the file name, down to the second, keeps shares made at different moments
    /// apart. The texture must survive the save because the popup is still showing it.
    /// </summary>
    public void OnShare(object sender) =>
        ShareSheet.Share(
            _localizationService.Localize(LocalizationKeys.PUZZLE_SHARE_SUBJECT),
            _localizationService.Localize(LocalizationKeys.PUZZLE_SHARE_TEXT),
            ImageSaver.SaveImage(PICTURE, $"{Puzzle.Title}_{Clock.UtcNow.ToLocalTime():yyyyMMddHHmmss}", destroyAfterExport: false)
        );

    protected override void InitializeEx()
    {
        var methods = _gui.Methods.DataRow;
        // Only sets how the buttons look. The click handlers are attached either way.
        var state = Puzzle.IsComplete ? ButtonState.Normal : ButtonState.Disabled;
        methods.OnCloseClick.SetOnClickTask(OnClose);
        methods.OnExportClick.SetOnClick(OnExport);
        methods.OnShareClick.SetOnClick(OnShare);
        methods.OnExportClick.SetState(state);
        methods.OnShareClick.SetState(state);
        _gui.Texts.DataRow.TitleText.Set(Puzzle.Title);

        var picture = _gui.Pic.GetRenderer()!;
        picture.Sprite = _guiService.LoadSpriteAsset(Puzzle.balanceData);
        MaskPieces(picture.Material!);
        ScreenUtility.FitSpriteIntoScreen(picture, MarginPercent);
        // Shrinks a picture that is too wide and never enlarges one, since the factor is capped at
        // 1. Both sides scale together: 1200 by 800 gets the factor 0.8 and becomes 960 by 640.
        picture.Size *= MathF.Min(1, MaxPictureWidth / picture.Size.X);
        LayOutAround(picture.Size);
    }

    /// <param name="material">The image's own material instance, so that no mask carries over to the next puzzle.</param>
    private void MaskPieces(Material material)
    {
        // Property names count from 1 while Index() counts from 0, so the first mask goes to
        // _MaskTex1. Without a catalog entry no masks are set.
        foreach (var (index, mask) in (Puzzle.collectionMaterialData?.MaskData ?? []).Index())
            material.Values.Set($"_MaskTex{index + 1}", _guiService.LoadSprite(mask)!.Texture);
        // Mask and piece are paired by position only, so MaskData and PiecesCollectedState must be
        // in the same order. If the third of four pieces is missing, _PIECE3_COLLECTED is 0 and
        // the others are 1.
        foreach (var (index, piece) in Puzzle.PiecesCollectedState.Index())
            material.Values.Set($"_PIECE{index + 1}_COLLECTED", piece.collected ? 1f : 0f);
    }

    private void LayOutAround(Vector2 picture)
    {
        // The frame adds 220 to the width and 300 to the height for the border, header and
        // buttons. A picture of 960 by 640 gives a frame of 1180 by 940.
        var frame = picture + new Vector2(220, 300);
        // Half the frame size, from which the parts at the edges are placed so that they follow
        // the picture's size. For a frame of 1180 by 940 this is (590, 470), which puts the close
        // button at (533, 413) and both lower buttons at y -365.
        var corner = frame / 2;
        _gui.Window.SetSize(frame);
        _gui.Pic.RectTransform.SetSize(picture);
        _gui.Pic.RectTransform.AnchoredPosition = new(0, 40);
        _gui.CloseButton.AnchoredPosition = corner - new Vector2(57);
        _gui.Header.AnchoredPosition = new(0, corner.Y + 11);
        _gui.ExportButton.AnchoredPosition = new(230, 105 - corner.Y);
        _gui.ShareButton.AnchoredPosition = new(-230, 105 - corner.Y);
    }
}
