/*
 * Turns light panels into quads for one batch, with the axes and numbers that `PanelShader`
 * expects for each kind. `Begin` sets the view and empties the panes, then `Draw` queues each
 * panel at once, except fields, which it only collects. `DrawPanes` must follow the last `Draw`,
 * since it sorts the collected fields and queues them behind everything else. Nothing reaches the
 * graphics card before `Flush`.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>Draws flat shining things: gate fields, curtains, portals, pools of light and halos.</summary>
sealed class Panels(TargetPictures pictures)
{
    /// <summary>
    /// They go around the quad, as the indices of the batch need, and double as the shader's
    /// `corner.xy`.
    /// </summary>
    static readonly Vector2[] corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];

    readonly QuadBatch quads = new(PanelShader.Fragment);
    readonly Panes panes = new();
    Viewer viewer;

    /// <summary>Of the picture that is being made. They are known once all panels were drawn.</summary>
    public Panes Panes => panes;

    public void Begin(in Viewer viewer, bool isPicture)
    {
        this.viewer = viewer;
        quads.IsPicture = isPicture;
        quads.View = viewer.ViewProjection;
        panes.Begin(viewer);
    }

    /// <summary>Panels without size; see `WorldRenderer.Rehearse`.</summary>
    public void Rehearse(uint picture)
    {
        // Cleared because the batch reuses its array and old corners may still be there. One quad
        // before the picture and one after it make two separate draws.
        quads.NextQuad().Clear();
        quads.ShowPicture(picture);
        quads.NextQuad().Clear();
    }

    public void Flush() => quads.Flush();

    /// <summary>Once all are there: a near pane covers those behind it.</summary>
    public void DrawPanes()
    {
        panes.SortFromAfar();
        for (int i = 0; i < panes.Count; i++)
            DrawPane(panes[i]);
    }

    void DrawPane(LightPanel panel)
    {
        var (entity, half) = (panel.Entity, panel.Size / 2);
        var right = entity.Right * (half.X * entity.Size.X);
        var up = entity.Up * (half.Y * entity.Size.Y);
        // The shader gets the half size without the entity's scale, so rim and chevrons grow with
        // the entity.
        Add(panel, entity.Position, right, up, new Vector4(half, MathF.Sign(panel.Detail), 0));
    }

    public void Draw(LightPanel panel)
    {
        var entity = panel.Entity;
        var centre = entity.Position;
        var size = entity.Size;
        float width = panel.Size.X / 2 * size.X;
        float height = panel.Size.Y / 2 * size.Y;
        var up = entity.Up * height;
        switch (panel.Kind)
        {
            case LightKind.Pool:
                Add(panel, centre, entity.Right * width, entity.Forward * height, Ring(panel));
                break;
            case LightKind.Halo:
                // The round ends lie beyond the height: width 1 and height 3 give a reach of 4 and
                // ends of 1/4. The lower limit keeps a panel without size from dividing by zero.
                float reach = height + width;
                var ends = new Vector4(width / MathF.Max(reach, .001f), panel.Light, 0, 0);
                var along = entity.Up * reach;
                Add(panel, centre, along, viewer.SideOf(along, centre) * width, ends);
                break;
            case LightKind.Needle:
                Add(panel, centre, up, viewer.SideOf(up, centre) * width, default);
                break;
            case LightKind.Shell:
                AddShell(panel, centre, viewer.Right * width, viewer.Up * width);
                break;
            case LightKind.Portal:
                AddPortal(panel, centre, entity.Right * width, up);
                break;
            case LightKind.Field:
                // Fields cover what is behind them, so they wait until they can be sorted by
                // distance.
                panes.Add(panel);
                break;
            default:
                Add(panel, centre, entity.Right * width, up, Ring(panel));
                break;
        }
    }

    void AddShell(LightPanel panel, Vector3 centre, Vector3 right, Vector3 up)
    {
        // Moving the centre towards the eye and shrinking by the same share leaves the shell
        // equally large on the screen: at .5 it stands half as far away at half the size.
        float nearer = viewer.ShareBeforeGround(centre, right, up);
        Add(panel, Vector3.Lerp(viewer.Eye, centre, nearer), right * nearer, up * nearer, default);
    }

    /// <summary>
    /// `Detail` is the radius of a pool's ring, but the number of rays in a curtain.
    /// </summary>
    static Vector4 Ring(LightPanel panel) => new(panel.Detail, panel.Light, 0, 0);

    void AddPortal(LightPanel panel, Vector3 centre, Vector3 right, Vector3 up)
    {
        uint picture = panel.Picture == null ? 0 : pictures.TextureOf(panel.Picture);
        // Without a texture the share is 0 and only the whirl is seen, whichever picture is still
        // bound.
        float shown = picture == 0 ? 0 : panel.Detail;
        // Has to come before `Add`, because a picture counts from the next quad on.
        if (picture != 0)
            quads.ShowPicture(picture);
        Add(panel, centre, right, up, new Vector4(shown, .5f, .5f, 0));
    }

    void Add(LightPanel panel, Vector3 centre, Vector3 right, Vector3 up, Vector4 detail)
    {
        float time = Clock.Now * panel.Speed;
        // Filled before the next quad is asked for, as the batch may then move to a larger array.
        var quad = quads.NextQuad();
        for (int i = 0; i < 4; i++)
            quad[i] = new QuadVertex
            {
                Position = centre + right * corners[i].X + up * corners[i].Y,
                Corner = new(corners[i], (int)panel.Kind, time),
                Detail = detail,
                First = panel.First.Packed,
                Second = panel.Second.Packed,
                Third = panel.Rim.Packed,
            };
    }
}
